import {
  getLeftnavBottomItems,
  getLeftnavSections,
  getLeftnavTopItems,
} from '../../model/leftnav/default-order'
import type { PreferenceKey } from '../../model/preferences/keys'
import type { OnOffValue, PopupState } from '../../model/preferences/values'
import { type PreferenceDefinition, settingsRows } from './settings-rows'
import { storedDefaults } from './stored-defaults'

type Definitions = ReturnType<typeof buildPreferenceDefinitions>

/** Kept without a definition: nothing until it is set. */
interface UndefinedPreferences {
  aiFeedPopupStatePref: PopupState
  articleAskAiPopupStatePref: PopupState
  generatedDashboardPopupStatePref: PopupState
  insightsCardAskAiPopupStatePref: PopupState
  'isSwipeGestureDiscovered.mobile': OnOffValue
}

/** What reading a preference gives. Names that are made up as needed, as by a folder's id, hold anything. */
export type PreferenceValue<Name extends string> = Name extends keyof Definitions
  ? Definitions[Name]['defaultValue']
  : Name extends keyof UndefinedPreferences
    ? UndefinedPreferences[Name] | undefined
    : unknown

/** Accounts made since then begin with a setup, unless they belong to a team. */
const SETUP_SINCE = new Date(2024, 0, 6).getTime()

/** Every preference by its name. Some defaults depend on who is signed in. */
export function buildPreferenceDefinitions() {
  const { created = 0 } = corvane.service('profile').getUserInfo()
  const needsSetup = created > SETUP_SINCE && !corvane.hasBusinessAccess()

  return {
    ...settingsRows,
    ...storedOnly({
      ...storedDefaults,
      leftnavBottomItems: getLeftnavBottomItems(),
      leftnavBottomOrderingId: getLeftnavBottomItems(),
      leftnavSectionsOrderingId: getLeftnavSections(),
      leftnavTopItems: getLeftnavTopItems(),
      leftnavTopOrderingId: getLeftnavTopItems(),
      newAccountSetupCompleted: needsSetup ? 'no' : 'yes',
    }),
    defaultStartPageURI: {
      ...settingsRows.defaultStartPageURI,
      defaultValue: corvane.isThreatIntelAccount()
        ? 'dashboard/threatLandscape'
        : settingsRows.defaultStartPageURI.defaultValue,
    },
    lastIxoSuggestionDate: numberPreference(0),
    leftNavWidthPref: numberPreference(320),
    sliderWidthPref: numberPreference(0.75 * (globalThis.innerWidth - 100)),
  } satisfies Record<Exclude<PreferenceKey, keyof UndefinedPreferences>, PreferenceDefinition>
}

function storedOnly<Values extends Record<string, unknown>>(defaults: Values) {
  return Object.fromEntries(
    Object.entries(defaults).map(([name, defaultValue]) => [name, { defaultValue }]),
  ) as { [Name in keyof Values]: PreferenceDefinition<Values[Name]> }
}

function numberPreference(defaultValue: number): PreferenceDefinition<number> {
  return { kind: 'kind.number', defaultValue }
}
