export { TeamCollectionPage as default } from '../views/streams/pages/TeamCollectionPage'
