/**
 * English names of the languages that the service reads, by code. The user's choice of translated languages
 * is stored under these names, so they must not change.
 */
export const LanguageNames: Readonly<Record<string, string>> = {
  en: 'English',
  ar: 'Arabic',
  zh: 'Chinese',
  nl: 'Dutch',
  fr: 'French',
  de: 'German',
  it: 'Italian',
  ja: 'Japanese',
  ko: 'Korean',
  pl: 'Polish',
  pt: 'Portuguese',
  ru: 'Russian',
  es: 'Spanish',
  uk: 'Ukrainian',
  vi: 'Vietnamese',
}
