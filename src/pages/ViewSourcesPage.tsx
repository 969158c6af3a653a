export { ViewSourcesPage as default } from '../views/library/arranging/ViewSourcesPage'
