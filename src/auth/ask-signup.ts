/** For whoever tries something that needs an account. */
export function askSignup(): void {
  corvane.service('auth').startFlow('signup')
}
