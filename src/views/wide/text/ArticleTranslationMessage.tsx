/*
 * Renders one line above or beside the text with the language of the article, a link to the
 * settings and, if translation is enabled, a switch. It holds no state of its own: the switch
 * calls toggle of the given translation, whose values then decide the wording.
 */
import type { JSONEntry } from '../../../model/entry/entry'
import { LanguageNames } from '../../../model/language/language-names'
import { isTranslatableLanguage } from '../../../model/language/translation'
import { PreferenceSectionTitles } from '../../../model/preferences/values'
import { ButtonLink } from '../../../ui/kit/base/ButtonLink'
import { InlineMessage } from '../../../ui/kit/display/InlineMessage'
import { usePreferencesModal } from '../../../ui/mobile/page/use-preferences-modal'
import type { Translation } from './use-translation'

interface ArticleTranslationMessageProps {
  entry: JSONEntry
  translation: Translation
}

/** Says in which language an article was written, and leads from the translation to the original and back. */
export function ArticleTranslationMessage({ entry, translation }: ArticleTranslationMessageProps) {
  const preferencesModal = usePreferencesModal()
  const { language = '' } = entry.jsonInfo
  // The line needs both a language that can be translated and a translation that exists. The check
  // stands below the hook, which has to run in each render.
  if (!isTranslatableLanguage(language) || !entry.getTranslatedContent()) return null
  // isEnabled decides the sentence and whether there is a switch, and isShown decides only what
  // the switch says.
  const { isEnabled, isShown, toggle } = translation
  return (
    <InlineMessage small className="ArticleTranslationMessage">
      {isEnabled ? 'Article auto-translated from' : 'Showing original article in'} {LanguageNames[language]}.{' '}
      <ButtonLink color="tertiary" onClick={() => preferencesModal.open(PreferenceSectionTitles.translation)}>
        Translation settings
      </ButtonLink>
      {isEnabled && (
        <>
          {' '}
          <ButtonLink color="tertiary" onClick={toggle}>
            {isShown ? 'Show original' : 'Show translation'}
          </ButtonLink>
        </>
      )}
    </InlineMessage>
  )
}
