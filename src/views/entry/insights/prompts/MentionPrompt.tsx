/*
 * Counts the mentions of a topic and lists their passages, each as a `Mention` that can be copied
 * or reported. A single passage is shown at once, while several wait behind a button.
 */
import { useState } from 'react'
import { formatMentionCount } from '../../../../model/entry/entry-annotations'
import type { EntryAnnotation } from '../../../../model/entry/entry-json'
import { Button } from '../../../../ui/kit/base/Button'
import { StrongText } from '../../../../ui/kit/base/Text'
import { StackablePrompt } from '../../../../ui/kit/display/StackablePrompt'
import { Mention } from './Mention'
import { MentionsList } from './MentionsList'

interface MentionPromptProps {
  entryId: string
  topicId: string
  label?: string
  mentions: NonNullable<EntryAnnotation['mentions']>
  showTranslation?: boolean
}

/** Where the article speaks of a topic. */
export function MentionPrompt({
  entryId,
  label,
  mentions,
  showTranslation = false,
  topicId,
}: MentionPromptProps) {
  // An empty or missing translation falls back to the original text. A mention with neither yields
  // an empty array, which `flatMap` drops, so the list has no blank rows.
  const texts = mentions.flatMap(
    ({ text, translatedText }) => (showTranslation && translatedText) || text || [],
  )
  // This is read on the first render alone: if `mentions` later shrinks from three to one, the
  // list does not open by itself.
  const [isOpen, setIsOpen] = useState(texts.length === 1)
  if (texts.length === 0) return null
  // It opens but does not close; once the list is open the button is left out.
  const openButton = (
    <Button
      key="open"
      color="accent"
      importance="secondary"
      size="small"
      label="View all"
      onClick={() => setIsOpen(true)}
    />
  )
  return (
    <StackablePrompt buttons={isOpen ? [] : [openButton]}>
      <StrongText>{formatMentionCount(mentions, { id: topicId, label })}</StrongText>
      {isOpen && (
        <MentionsList>
          {texts.map((text, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same words can stand there twice
            <Mention key={place} entryId={entryId} topicId={topicId} mentionText={text} />
          ))}
        </MentionsList>
      )}
    </StackablePrompt>
  )
}
