import { PATIENCE } from '../../../core/base/tell-when-slow'

/** Signs the user out from the drawer. While the cloud can't end the session, they stay signed in and are told. */
export function logOut() {
  const toast = corvane.service('toast')
  corvane.service('mobileleftnav').close()
  // Most often the next page is there before anybody asks.
  const timer = setTimeout(() => toast.showMessage('Logging out...', { duration: PATIENCE }), 1000)
  corvane
    .askLogout()
    .catch((error) => toast.showError(error))
    .finally(() => clearTimeout(timer))
}
