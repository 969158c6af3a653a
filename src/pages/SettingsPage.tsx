export { SettingsPage as default } from '../views/library/account/SettingsPage'
