export { CreateBoardPage as default } from '../views/library/arranging/CreateBoardPage'
