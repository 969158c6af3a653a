export { PriorityPage as default } from '../ai/pages/priority/PriorityPage'
