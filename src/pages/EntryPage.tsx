export { EntryPage as default } from '../views/entry/page/EntryPage'
