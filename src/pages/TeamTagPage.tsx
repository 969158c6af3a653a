export { TeamTagPage as default } from '../views/streams/pages/TeamTagPage'
