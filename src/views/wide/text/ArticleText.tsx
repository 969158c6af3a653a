/*
 * Chooses how the content of an entry appears: an uploaded PDF gets a file card with the text as
 * its fallback, and the others get the text itself. A long translation is followed by a message
 * that can fetch the rest, and its result comes back into the text through the state kept here.
 */
import { useState } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { isLongText } from '../../../model/language/translation'
import { FilePreviewCard } from '../toolbar/FilePreviewCard'
import { ArticleTranslationLimitMessage } from './ArticleTranslationLimitMessage'
import { TextBody } from './TextBody'

interface ArticleTextProps {
  contextStream?: string
  entry: JSONEntry
  /** Of the document that the user has uploaded. */
  fileUrl?: string
  isInlined: boolean
  shouldHighlightAllMitreAttacks: boolean
  showTranslation: boolean
}

/** What a publisher wrote, or a document that the user has uploaded. */
export function ArticleText({
  contextStream,
  entry,
  fileUrl,
  isInlined,
  shouldHighlightAllMitreAttacks,
  showTranslation,
}: ArticleTextProps) {
  // Lives outside the keyed TextBody, so it outlasts a switch to the original and back.
  const [fullTranslation, setFullTranslation] = useState<string>()
  const translation = showTranslation ? entry.getTranslatedContent() : undefined
  const isWhole = fullTranslation !== undefined || !isLongText(translation ?? '')
  const fileId = entry.getFileId()

  // A changed key mounts the text anew. When the full translation arrives without the highlighting
  // of attacks, for example, the key goes from "true,false,false" to "true,true,false".
  const text = (
    <TextBody
      key={[translation !== undefined, isWhole, shouldHighlightAllMitreAttacks].join()}
      contextStream={contextStream}
      entry={entry}
      fullTranslation={translation && fullTranslation}
      maxWidth={isInlined ? 580 : 647}
      shouldHighlightAllMitreAttacks={shouldHighlightAllMitreAttacks}
      showTranslation={translation !== undefined}
    />
  )
  // Until the address of the file is known, the text is shown without the card.
  if (fileUrl && fileId && entry.isPdfEntry()) {
    return <FilePreviewCard fallback={text} fileId={fileId} fileName={entry.getTitle()} href={fileUrl} />
  }
  return (
    <>
      {text}
      {!isWhole && <ArticleTranslationLimitMessage entryId={entry.id} onTranslated={setFullTranslation} />}
    </>
  )
}
