export { MuteFilterFormPage as default } from '../ai/pages/mute-filter-form/MuteFilterFormPage'
