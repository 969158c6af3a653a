export { IxoAwareStreamPage as default } from '../views/streams/IxoAwareStreamPage'
