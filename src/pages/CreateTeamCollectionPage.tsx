export { CreateTeamCollectionPage as default } from '../views/library/arranging/CreateTeamCollectionPage'
