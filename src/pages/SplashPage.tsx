export { SplashPage as default } from '../views/library/welcome/SplashPage'
