/*
 * Ends an article with up to two buttons, chosen by its kind: a caption, sharing, the website or a
 * conversation. The caption is looked for at the first render. If there is one, it goes two ways:
 * into the drawer, and into the choice of actions, where its opener stands for "has a caption".
 */
import { useState } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { decodeHtmlEntities } from '../../../model/text/html-text'
import { Button } from '../../../ui/kit/base/Button'
import { ButtonRow } from '../../../ui/kit/base/ButtonRow'
import { Drawer } from '../../../ui/mobile/drawer/Drawer'
import { share } from '../../article/entry-actions'
import { visitWebsite } from '../content/visit-website'

/** In letters. Articles of more text are no comics, and don't need the caption of their picture. */
const CAPTION_TEXT_LENGTH = 300

/** What is left to do at the end of an article. */
export function FullEntryFooter({ entry }: { entry: JSONEntry }) {
  // Found once and kept, so another article needs a new mount to get its own caption.
  const [caption] = useState(() => findImageCaption(entry))
  const [isCaptionOpen, setIsCaptionOpen] = useState(false)
  const openCaption = caption ? () => setIsCaptionOpen(true) : undefined
  const actions = listActions(entry, openCaption)
  return (
    <>
      {actions.length > 0 && (
        <ButtonRow className="MobileFullEntry__footer">
          {actions.map(({ label, onClick }) => (
            <Button
              key={label}
              className="MobileFullEntry__footer-button"
              importance="secondary"
              size="xlarge"
              label={label}
              onClick={onClick}
            />
          ))}
        </ButtonRow>
      )}
      {isCaptionOpen && (
        <Drawer key="caption-drawer" aria-label="Caption" onClose={() => setIsCaptionOpen(false)}>
          <div className="Drawer__message">{decodeHtmlEntities(caption)}</div>
        </Drawer>
      )}
    </>
  )
}

/** What the pointer tells about the picture of a comic, which has hardly any text. */
function findImageCaption(entry: JSONEntry): string | undefined {
  // A second picture of the article's own rules a caption out; external ones don't count.
  const [visual, second] = entry.listContentVisuals().filter(({ external }) => !external)
  if (!visual || second || entry.asText().length >= CAPTION_TEXT_LENGTH) return undefined
  // An empty title falls through to the alt text, and an empty alt text to undefined, so no drawer
  // opens without words.
  return visual.title || visual.alt || undefined
}

interface Action {
  label: string
  onClick: () => void
}

/**
 * The first case that fits wins: a newsletter with a caption still gets its two buttons, and a
 * Reddit post without an `originId` is treated as an ordinary article.
 */
function listActions(entry: JSONEntry, openCaption?: () => void): Action[] {
  const { isNewsletter, isRedditFeed } = entry.metadata
  const { originId } = entry.jsonInfo
  const visit = { label: 'Visit website', onClick: () => visitWebsite(entry) }
  if (openCaption) return [{ label: 'Hover', onClick: openCaption }, visit]
  if (isRedditFeed && originId) {
    const open = () => void corvane.service('tabsManager').askOpenExternalUrl(originId)
    return [visit, { label: 'View conversation', onClick: open }]
  }
  return isNewsletter ? [] : [{ label: 'Share', onClick: () => void share(entry) }, visit]
}
