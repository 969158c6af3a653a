export { SupportPage as default } from '../views/library/account/SupportPage'
