import { LanguageNames } from './language-names'

export function isTranslatableLanguage(code: string): boolean {
  return Object.hasOwn(LanguageNames, code)
}

/** Whether the user wants articles in this language translated at once. */
export function isAutoTranslationEnabled(code: string | null | undefined): boolean {
  const name = code && LanguageNames[code]
  const chosen = corvane.service('preferences').getPreference('translationSelectPref')
  return Boolean(name && chosen?.[name])
}

/** Of a long article only the beginning comes translated; the rest is offered. */
export function isLongText(text: string): boolean {
  return text.length > 1400
}
