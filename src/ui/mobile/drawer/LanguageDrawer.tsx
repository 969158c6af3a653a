/*
 * Offers the languages of Google News in a `SelectDrawer` and passes both callbacks straight on to
 * it.
 */
import { LanguageNames } from '../../../model/language/language-names'
import { type GoogleNewsLanguage, GoogleNewsLanguages } from '../../../model/library/google-news'
import { SelectDrawer } from './SelectDrawer'

interface LanguageDrawerProps {
  onChange: (language: GoogleNewsLanguage) => void
  onCloseDrawer: () => void
  selected: GoogleNewsLanguage
}

/**
 * Built once, on load. A code without a name is shown as the code itself.
 */
const options = GoogleNewsLanguages.map((code) => ({ label: LanguageNames[code] ?? code, value: code }))

/** The language of a news search. */
export function LanguageDrawer({ selected, ...props }: LanguageDrawerProps) {
  return <SelectDrawer {...props} title="Language" options={options} selectedValue={selected} />
}
