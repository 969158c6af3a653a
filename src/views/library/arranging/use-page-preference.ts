/*
 * Gives a component a preference of one page and the function that changes it, both bound to the
 * same context.
 */
import { useServiceValue } from '../../../core/base/service-hooks'
import type { PreferenceValue } from '../../../services/preferences/preference-definitions'
import type { PageContext } from '../../../services/preferences/preferences'

/** Like `usePreference`, for a single page. */
export function usePagePreference<Name extends string>(name: Name, context: PageContext) {
  const value = useServiceValue('preferences', 'onPreferenceChanged', (preferences) =>
    preferences.getPagePreference(name, context),
  )
  const setValue = (changed: PreferenceValue<Name>) =>
    corvane.service('preferences').setPagePreference(name, changed, context.contextId, context.contextEntity)
  // Without `as const` this would be an array of a union, and destructuring would lose which is
  // which.
  return [value, setValue] as const
}
