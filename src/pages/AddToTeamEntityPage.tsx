export { AddToTeamEntityPage as default } from '../views/library/arranging/AddToTeamEntityPage'
