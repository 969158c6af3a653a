/** The left drawer over the page. */
export function MobileLeftnav() {
  return null
}
