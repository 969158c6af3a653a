export { SearchPage as default } from '../views/streams/search/SearchPage'
