export { BlankPage as default } from '../views/library/welcome/BlankPage'
