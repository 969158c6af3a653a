export { SelectIxoTopicPage as default } from '../ai/pages/pickers/SelectIxoTopicPage'
