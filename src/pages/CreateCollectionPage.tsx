export { CreateCollectionPage as default } from '../views/library/arranging/CreateCollectionPage'
