export { PersonalTagPage as default } from '../views/streams/pages/PersonalTagPage'
