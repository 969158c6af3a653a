export { WelcomePage as default } from '../views/library/welcome/WelcomePage'
