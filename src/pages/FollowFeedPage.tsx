export { FollowFeedPage as default } from '../views/library/arranging/FollowFeedPage'
