/*
 * Ends a shortened translation with a notice and, if the page has the service for it, a button
 * that asks for the whole. The result goes to onTranslated, and only the progress of the request
 * is kept here.
 */
import { useState } from 'react'
import { ButtonLink } from '../../../ui/kit/base/ButtonLink'
import { InlineMessage } from '../../../ui/kit/display/InlineMessage'
import { findWideService } from '../services'

interface ArticleTranslationLimitMessageProps {
  entryId: string
  onTranslated: (content: string) => void
}

/** Stands where the translation of a long article ends. */
export function ArticleTranslationLimitMessage({
  entryId,
  onTranslated,
}: ArticleTranslationLimitMessageProps) {
  const aiActions = findWideService('aiActions')
  const [isAsking, setIsAsking] = useState(false)
  const translate = async () => {
    // The button stays clickable during a request, so a second click has to be ignored here.
    if (!aiActions || isAsking) return
    setIsAsking(true)
    try {
      const { content } = await aiActions.askTranslate(entryId, 'en')
      onTranslated(content)
    } catch (error) {
      corvane.service('toast').showError(error)
    }
    // Also reached after an error, so that the reader can try again.
    setIsAsking(false)
  }
  return (
    <InlineMessage>
      End of auto-translation for the first 1,600 characters.{' '}
      {aiActions && (
        <ButtonLink onClick={() => void translate()}>
          {isAsking ? 'Translating...' : 'View full translation'}
        </ButtonLink>
      )}
    </InlineMessage>
  )
}
