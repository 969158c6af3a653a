export { SelectTagPage as default } from '../views/library/saving/SelectTagPage'
