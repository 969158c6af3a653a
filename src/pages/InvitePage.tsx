export { InvitePage as default } from '../views/library/account/InvitePage'
