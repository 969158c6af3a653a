/** For whoever tries something that needs an account. They go on at the page that is open now. */
export function askSignup(): void {
  const { activeTabId = '', tabPages } = corvane.service('tabsManager').getState()
  const { type, uri } = tabPages[activeTabId]?.at(-1)?.pageData.pageInfo ?? {}
  corvane.service('auth').startFlow('signup', type === 'welcome' ? undefined : uri)
}
