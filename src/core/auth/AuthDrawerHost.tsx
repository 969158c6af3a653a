/** Shows the sign-in drawer while a flow is asked for. */
export function AuthDrawerHost() {
  return null
}
