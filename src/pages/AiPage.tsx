export { AiPage as default } from '../ai/pages/mute-filters/AiPage'
