export { EditKeywordAlertDomainPage as default } from '../views/library/keyword-alerts/EditKeywordAlertDomainPage'
