export { UnbuiltPage as default } from '../views/unbuilt/UnbuiltPage'
