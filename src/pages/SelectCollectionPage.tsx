export { SelectCollectionPage as default } from '../views/library/saving/SelectCollectionPage'
