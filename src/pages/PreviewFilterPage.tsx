export { PreviewFilterPage as default } from '../ai/pages/mute-filters/PreviewFilterPage'
