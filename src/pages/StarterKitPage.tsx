export { StarterKitPage as default } from '../views/library/discover/StarterKitPage'
