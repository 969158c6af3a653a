export { FeedLevelTrainIxoPage as default } from '../ai/pages/mute-filters/FeedLevelTrainIxoPage'
