export { EvernotePage as default } from '../views/library/account/EvernotePage'
