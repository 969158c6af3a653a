export { CreateTeamBoardPage as default } from '../views/library/arranging/CreateTeamBoardPage'
