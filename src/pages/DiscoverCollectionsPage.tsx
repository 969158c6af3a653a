export { DiscoverCollectionsPage as default } from '../views/library/discover/team/DiscoverCollectionsPage'
