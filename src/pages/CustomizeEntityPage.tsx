export { CustomizeEntityPage as default } from '../views/library/arranging/CustomizeEntityPage'
