export { SimpleStreamPage as default } from '../views/streams/SimpleStreamPage'
