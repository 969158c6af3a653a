/*
 * Shows a text, or a skeleton until it is ready, and connects it with what works on its elements:
 * media, highlights, the selection menu and the buttons on pictures. These share bodyRef, whose
 * element stays mounted while its content changes. The highlights also go to the selection hook,
 * and the menu appears only when there are both highlights and a selection.
 */
import { useCallback, useContext, useEffect, useRef } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { ManagedCoachmark } from '../../../ui/mobile/coachmark/ManagedCoachmark'
import { PageScrollElementContext } from '../../../ui/motion/page-scroll-element'
import { HighlightMarkers } from '../../entry/annotations/HighlightMarkers'
import '../../entry/content/ArticleBody.css'
import type { TextOptions } from '../../entry/content/article-html'
import { getBodyClass } from '../../entry/content/body-class'
import { useHighlights } from '../../entry/content/use-highlights'
import { useIsReady } from '../../entry/content/use-is-ready'
import { useMedia } from '../../entry/content/use-media'
import './ArticleText.css'
import { makeColumn } from './column'
import { FullArticleSkeleton } from './FullArticleSkeleton'
import { PinButtons } from './PinButtons'
import { TextContent } from './TextContent'
import { TextSelectionMenu } from './TextSelectionMenu'
import { useSelectedText } from './use-selected-text'

/** What the hint on highlights needs beside the text, in px. */
const HINT_ROOM = 330

interface TextBodyProps extends TextOptions {
  contextStream?: string
  entry: JSONEntry
  /** Of the column, in px. */
  maxWidth: number
}

/** A text with all that happens to it. Another text needs another key. */
export function TextBody({ contextStream, entry, maxWidth, ...options }: TextBodyProps) {
  const bodyRef = useRef<HTMLDivElement>(null)
  // Also handed to the hooks for media and highlights, since the text they work on is rendered
  // only once this is true.
  const isReady = useIsReady(entry)
  // A narrow window leaves less.
  const getColumn = useCallback(() => makeColumn(bodyRef.current?.clientWidth || maxWidth), [maxWidth])
  // Receives a function and not a number, so that the width can be measured when it is needed.
  // Without a body, or with a width of 0, the column is as wide as maxWidth.
  const media = useMedia(bodyRef, entry, getColumn, isReady)
  const scroller = useContext(PageScrollElementContext)
  useEffect(() => {
    // Reads the ref at each scroll event, so a replaced value is used without a new listener.
    const follow = () => media.current?.follow(scroller?.scrollTop ?? 0)
    scroller?.addEventListener('scroll', follow)
    return () => scroller?.removeEventListener('scroll', follow)
  }, [media, scroller])
  const highlights = useHighlights(bodyRef, entry, isReady, contextStream)
  // The menu's key is made of the position of the selection, so a selection elsewhere mounts a new
  // menu.
  const { clear, selected } = useSelectedText(bodyRef, highlights)
  // The original keeps its own language and direction, while a translation is marked as English.
  const isOriginal = !options.showTranslation
  // The room on each side of the text. With a scroller of 1200 px and a column of 580 px it is
  // 310, less than HINT_ROOM, so the hint waits to be asked. At 1240 px it is exactly 330, and the
  // hint doesn't wait.
  const margin = ((scroller?.clientWidth ?? 0) - maxWidth) / 2

  return (
    <div className="ArticleText">
      <div className="ArticleText__hint">
        <ManagedCoachmark id="add-highlight" waitsToBeAsked={margin < HINT_ROOM} />
      </div>
      <div
        ref={bodyRef}
        className={getBodyClass(entry)}
        dir={isOriginal && entry.isContentRTL({ showOriginalToggleOn: true }) ? 'rtl' : undefined}
        lang={isOriginal ? entry.jsonInfo.language : 'en'}
      >
        {isReady ? <TextContent {...options} entry={entry} maxWidth={maxWidth} /> : <FullArticleSkeleton />}
        {highlights && <HighlightMarkers controller={highlights} />}
      </div>
      {!entry.metadata.isNewsletter && (
        <PinButtons bodyRef={bodyRef} entry={entry} leastWidth={maxWidth / 2} />
      )}
      {highlights && selected && (
        <TextSelectionMenu
          key={`${selected.left} ${selected.top}`}
          entry={entry}
          highlights={highlights}
          selected={selected}
          onClose={clear}
        />
      )}
    </div>
  )
}
