export { SaveEntryPage as default } from '../views/library/saving/SaveEntryPage'
