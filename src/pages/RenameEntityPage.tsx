export { RenameEntityPage as default } from '../views/library/arranging/RenameEntityPage'
