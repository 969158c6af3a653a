export { PersonalCollectionPage as default } from '../views/streams/pages/PersonalCollectionPage'
