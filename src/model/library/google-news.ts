/** The edition of Google News for each language in which keywords can be followed. */
export const GoogleNewsEditions = {
  en: 'us',
  ja: 'jp',
  zh: 'cn',
  fr: 'fr',
  de: 'de',
  ru: 'ru_ru',
  pt: 'pt-PT_pt',
  it: 'it',
  ko: 'kr',
  pl: 'pl_pl',
  es: 'es_us',
} as const

export type GoogleNewsLanguage = keyof typeof GoogleNewsEditions
export const GoogleNewsLanguages = Object.keys(GoogleNewsEditions) as GoogleNewsLanguage[]
