/** Leads to a section of the settings. On the phone they are one page, and it opens at its top. */
export function usePreferencesModal() {
  return { open: (_section: string) => void corvane.service('tabsManager').askOpenPage('settings') }
}
