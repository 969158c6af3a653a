export { EditKeywordAlertPage as default } from '../views/library/keyword-alerts/EditKeywordAlertPage'
