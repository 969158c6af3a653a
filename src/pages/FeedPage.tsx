export { FeedPage as default } from '../views/streams/pages/FeedPage'
