export { SelectSecuritySeverityPage as default } from '../ai/pages/pickers/SelectSecuritySeverityPage'
