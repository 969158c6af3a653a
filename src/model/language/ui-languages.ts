/** The languages of the discover catalogue, keyword alerts and topic suggestions. */
export const UiLanguages = ['en', 'ja', 'zh', 'fr', 'de', 'ru', 'pt', 'it', 'ko', 'pl', 'es'] as const
export type UiLanguage = (typeof UiLanguages)[number]

/** The language that the user has chosen, else the device's. */
export function getUiLanguage(): UiLanguage {
  return toUiLanguage(corvane.service('preferences').getPreference('language') || getBrowserLanguage())
}

/** The device's language, whatever the user has chosen. */
export function getDeviceUiLanguage(): UiLanguage {
  return toUiLanguage(getBrowserLanguage())
}

export function getBrowserLanguage(): string {
  return navigator.language || 'en-US'
}

function toUiLanguage(tag: string): UiLanguage {
  const code = tag.split('-')[0]
  return UiLanguages.find((language) => language === code) ?? 'en'
}
