import { PATIENCE } from '../../../core/base/tell-when-slow'

/** Signs the user out from the drawer. While the cloud can't end the session, they stay signed in and are told. */
export function logOut() {
  const toast = corvane.service('toast')
  corvane.service('mobileleftnav').close()
  // Usually the welcome page is there before this needs to be said.
  const timer = setTimeout(() => toast.showMessage('Logging out...', { duration: PATIENCE }), 1000)
  corvane
    .askLogout()
    .catch((error) => toast.showError(error))
    .finally(() => clearTimeout(timer))
}
