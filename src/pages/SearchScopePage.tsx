export { SearchScopePage as default } from '../views/library/saving/SearchScopePage'
