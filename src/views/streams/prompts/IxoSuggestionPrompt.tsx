/*
 * Offers to mute a term that fills a stream, and reports what the user chooses. Yes opens the mute
 * filter form with the term filled in, No hides the prompt; both go through the same feedback
 * function, which also notes the time. Whether the prompt is hidden is kept in the component's
 * state alone, so a newly mounted one starts out visible.
 */
import { useState } from 'react'
import { useAccountFeatures } from '../../../core/base/service-hooks'
import { useMobileTheme } from '../../../core/device/use-mobile-theme'
import { pageRoute } from '../../../model/address/page-route'
import { getPartIcon } from '../../../model/ai/part-icon'
import type { EntryLayout } from '../../../model/preferences/entry-layouts'
import { ProductLinks } from '../../../model/product-site'
import type { IxoSuggestion, StreamPrompt } from '../../../model/stream/stream-prompt'
import { capitalize } from '../../../model/text/letter-case'
import { Help, Icon } from '../../../ui/icons'
import { partGlyphs } from '../../../ui/icons/part-glyphs'
import { Button } from '../../../ui/kit/base/Button'
import { ButtonRow } from '../../../ui/kit/base/ButtonRow'
import { Link } from '../../../ui/kit/base/Link'
import { StrongText, Text } from '../../../ui/kit/base/Text'
import './IxoSuggestionPrompt.css'

interface IxoSuggestionPromptProps {
  /**
   * The suggestion's fields are optional because prompts of other types arrive here too.
   */
  data: StreamPrompt & Partial<IxoSuggestion>
  layout: EntryLayout
  streamId?: string
}

/** The assistant asks whether it may mute what a stream is full of. */
export function IxoSuggestionPrompt({ data, layout, streamId }: IxoSuggestionPromptProps) {
  const [isDismissed, setIsDismissed] = useState(false)
  const isNight = useMobileTheme() === 'black'
  const { id = '', term, type } = data
  // Hooks have to stay above this return. Past it, term is known to be there, which both the form
  // and the question rely on.
  if (isDismissed || type !== 'muteFilter' || !term) return null

  // The form is not waited for: the feedback is sent at once and says that the offer was taken up,
  // not that a filter was saved. The prompt stays.
  const train = () => {
    const props = { initialFilter: { streamId, term }, viaSuggestion: id }
    void corvane.service('tabsManager').askOpenNewPage(pageRoute('muteFilterForm'), { props })
    sendFeedback(id, 'follow')
  }
  // Hidden first, without waiting for the feedback to be saved.
  const dismiss = () => {
    setIsDismissed(true)
    sendFeedback(id, 'dismiss')
    corvane.service('toast').showMessage('Feedback collected. Thank you!')
  }
  // Built once and placed by layout: on its own for titleOnly, beside a picture for magazine.
  const question = (
    <div>
      <Text
        margin="both"
        size={layout === 'titleOnly' ? '02' : '01'}
        className={`IxoSuggestionPrompt__message--${layout}`}
      >
        There are a lot of articles about{' '}
        <Icon glyph={partGlyphs[getPartIcon(term)]} tiny className="IxoSuggestionPrompt__icon" />{' '}
        <StrongText className="IxoSuggestionPrompt__label">{capitalize(term.label ?? '')}</StrongText> in this
        feed, would you like Tandro AI to mute them?
      </Text>
      <ButtonRow>
        <Button
          color="accent"
          importance="secondary"
          size="small"
          className="IxoSuggestionPrompt__train-ixo-button"
          label="Yes, train Tandro AI"
          onClick={train}
        />
        <Button importance="secondary" size="small" label="No" onClick={dismiss} />
        <SuggestionHelp />
      </ButtonRow>
    </div>
  )

  return (
    <div className={`IxoSuggestionPrompt IxoSuggestionPrompt--${layout}`}>
      {layout === 'titleOnly' && question}
      {layout === 'magazine' && (
        <>
          <img
            alt=""
            className="IxoSuggestionPrompt__image"
            src={`/images/illustrations/ixo-reading-${isNight ? 'night' : 'day'}.svg`}
          />
          {question}
        </>
      )}
    </div>
  )
}

function SuggestionHelp() {
  const { isMarketIntelAccount, isThreatIntelAccount } = useAccountFeatures()
  // Market intelligence is checked first, so an account with both features gets that post; one
  // with neither gets the general post.
  const post = isMarketIntelAccount
    ? 'meet-tandro-ai-for-market-intelligence'
    : isThreatIntelAccount
      ? 'track-emerging-threats-with-tandro-ai'
      : 'track-specific-topics-and-trends-with-tandro-ai'
  return (
    <Link newWindow href={`${ProductLinks.newFeatures}/posts/${post}`} title="Learn more about Tandro AI">
      <Icon glyph={Help} color="secondary" />
    </Link>
  )
}

/**
 * Date.now() is stored for either answer, so the preference tells when a suggestion was last
 * answered, not when one was last shown.
 */
function sendFeedback(id: string, feedback: 'follow' | 'dismiss') {
  corvane.service('suggestions').askSaveSuggestionFeedback({ id, feedback })
  corvane.service('preferences').setPreference('lastIxoSuggestionDate', Date.now())
}
