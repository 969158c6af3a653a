export { TodayPage as default } from '../views/streams/today/TodayPage'
