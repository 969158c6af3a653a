export { DiscoverBoardsPage as default } from '../views/library/discover/team/DiscoverBoardsPage'
