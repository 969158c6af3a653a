/** Signs the user out from the drawer. While the cloud can't end the session, they stay signed in and are told. */
export function logOut() {
  corvane.service('mobileleftnav').close()
  corvane.askLogout().catch((error) => corvane.service('toast').showError(error))
}
