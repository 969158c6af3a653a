export { DiscoverPage as default } from '../views/library/discover/DiscoverPage'
