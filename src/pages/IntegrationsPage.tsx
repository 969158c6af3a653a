export { IntegrationsPage as default } from '../views/library/account/IntegrationsPage'
