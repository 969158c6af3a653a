/*
 * Draws the menu for a selected passage: highlight it, search for it, mute it, share it or clip
 * it. The component works from a snapshot of the selection, handed in as `selected`, so a row acts
 * on the words as they were even if the live selection has since changed. It shows one of two
 * panels in the same popover, the list of actions or the OneNote sections, and `isFiling` decides
 * which. A press or a focus outside the current panel ends the menu through `onClose`. The
 * functions below the component each carry out one row.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useShortcut } from '../../../core/base/service-hooks'
import { ShortcutKeys } from '../../../core/device/shortcut-keys'
import { GoogleDomain } from '../../../model/address/outside-services'
import { buildQueryString } from '../../../model/address/query-string'
import type { JSONEntry } from '../../../model/entry/entry'
import { getEntryCollectionId } from '../../../model/entry/entry-labels'
import { streamToSearchSources } from '../../../model/search/search-request'
import { shareOnWordPress, shareTweet } from '../../../model/share/share-pages'
import {
  Annotated,
  EvernoteSign,
  Icon,
  Mute,
  OneNoteSign,
  Search,
  TwitterSign,
  WordPressSign,
} from '../../../ui/icons'
import { Listbox } from '../../../ui/kit/menu/Listbox'
import { ListboxItem } from '../../../ui/kit/menu/ListboxItem'
import { MenuGroupLabel } from '../../../ui/kit/menu/MenuGroupLabel'
import { Popover } from '../../../ui/kit/overlay/Popover'
import type { HighlightController } from '../../entry/annotations/highlight-controller'
import { openSheet } from '../open-sheet'
import { findWideService } from '../services'
import { OneNoteSections } from '../toolbar/OneNoteSections'
import { listHashtags } from '../toolbar/share-targets'
import './TextSelectionMenu.css'
import type { SelectedText } from './use-selected-text'

/**
 * The parent holds the selection. This menu asks to be closed through `onClose` but does not hide
 * itself.
 */
interface TextSelectionMenuProps {
  entry: JSONEntry
  highlights: HighlightController
  /**
   * Besides the words it carries `left` and `top`, which place the invisible anchor that the
   * popover hangs from.
   */
  selected: SelectedText
  onClose: () => void
}

/** What can be done with a passage. The selection and the focus stay in the text: the list hears its keys there. */
export function TextSelectionMenu({ entry, highlights, selected, onClose }: TextSelectionMenuProps) {
  // Both panels use this ref, which works because only one of them is mounted at a time. The check
  // for outside presses therefore follows the panel that is shown.
  const panelRef = useRef<HTMLDivElement>(null)
  // True while the user picks a OneNote section. It also turns off `closeOnClick`, since presses
  // in that panel must not end the menu.
  const [isFiling, setIsFiling] = useState(false)
  useShortcut(ShortcutKeys.close, onClose)
  // An effect event sees the latest `onClose`, though the listeners below are attached only once.
  // A null target is inside nothing, so it closes the menu too.
  const closeOutside = useEffectEvent((target: EventTarget | null) => {
    if (!panelRef.current?.contains(target as Node | null)) onClose()
  })
  // Runs once per mount. One abort signal removes both listeners, so neither outlives the menu.
  useEffect(() => {
    const life = new AbortController()
    // In the capture phase the document hears the event before its target does, so a handler
    // further down that stops propagation cannot hide it from this menu.
    const options = { capture: true, signal: life.signal }
    const onTurnAway = ({ target }: Event) => closeOutside(target)
    // A shortcut may open another menu.
    for (const type of ['pointerdown', 'focusin']) document.addEventListener(type, onTurnAway, options)
    return () => life.abort()
  }, [])

  /** A press on a section, or a name for a new one, has taken the selection away. */
  const goBack = () => {
    // Back to the list first, then the passage is marked again in the page from the stored range.
    setIsFiling(false)
    // The old range has to go first: browsers may ignore `addRange` while the selection still
    // holds another one.
    getSelection()?.removeAllRanges()
    getSelection()?.addRange(selected.range)
  }

  // Evernote and OneNote receive `html`. The searches, the mute filter, the post and the tweet
  // receive the plain `text`.
  const { html, isHighlightable, text } = selected
  // May be absent, in which case the OneNote row is left out.
  const oneNote = findWideService('oneNote')
  return (
    <Popover
      button={
        <span
          aria-hidden
          className="TextSelectionMenu__anchor"
          style={{ left: selected.left, top: selected.top }}
        />
      }
      closeOnClick={!isFiling}
      disableFocus
      isOpen
      onOpenChange={onClose}
      placement="bottom-start"
      trigger="none"
    >
      {isFiling ? (
        // biome-ignore lint/a11y/noStaticElementInteractions: Escape is no shortcut while a name is typed
        <div ref={panelRef} onKeyDown={({ key }) => key === 'Escape' && onClose()}>
          <OneNoteSections entryId={entry.id} selection={html} onSelect={goBack} />
        </div>
      ) : (
        // biome-ignore lint/a11y/noStaticElementInteractions: keeps the selection from the press on a row
        <div ref={panelRef} onMouseDown={(event) => event.preventDefault()}>
          <Listbox aria-label="Selected text" deselectable width={230}>
            {isHighlightable && (
              <ListboxItem onClick={() => highlights.add().catch(showError)}>
                <Icon glyph={Annotated} color="secondary" />
                Highlight
              </ListboxItem>
            )}
            <ListboxItem onClick={() => searchPassage(text, entry)}>
              <Icon glyph={Search} color="secondary" />
              Search Tandro
            </ListboxItem>
            <ListboxItem onClick={() => mutePassage(text, entry)}>
              <Icon glyph={Mute} color="secondary" />
              Mute this phrase
            </ListboxItem>
            <MenuGroupLabel />
            <ListboxItem
              onClick={() => shareTweet(text, entry.getBestLink({ fallback: true }), listHashtags(entry))}
            >
              <Icon glyph={TwitterSign} color="secondary" />
              Share to X ({text.length} chars)
            </ListboxItem>
            <ListboxItem onClick={() => postPassage(text, entry)}>
              <Icon glyph={WordPressSign} color="secondary" />
              Post to WordPress
            </ListboxItem>
            <ListboxItem
              onClick={() => void corvane.service('evernote').askClipEntry(entry.id, { selection: html })}
            >
              <Icon glyph={EvernoteSign} color="secondary" />
              Clip to Evernote
            </ListboxItem>
            {oneNote && (
              <ListboxItem
                onClick={(event) => {
                  // The panel stays.
                  event.stopPropagation()
                  // The sections replace the list only if this returns true. Otherwise the list
                  // stays as it is.
                  if (oneNote.setUpSharing()) setIsFiling(true)
                }}
              >
                <Icon glyph={OneNoteSign} color="secondary" />
                Save to OneNote
              </ListboxItem>
            )}
            <ListboxItem onClick={() => searchGoogle(text)}>
              <Icon glyph={Search} color="secondary" />
              Search Google
            </ListboxItem>
          </Listbox>
        </div>
      )}
    </Popover>
  )
}

/**
 * Handles a rejected `highlights.add()`, which would otherwise be an unhandled rejection because
 * the row does not wait for it.
 */
function showError(error: unknown) {
  corvane.service('toast').showError(error)
}

/** In the folder of the article. */
function searchPassage(passage: string, entry: JSONEntry) {
  // A passage with a space and no double quote is put in quotes, to be searched as one phrase. So
  // kelp forests becomes "kelp forests", while kelp stays bare. A passage that already has a
  // double quote in it also stays as it is, because outer quotes would pair up with the inner
  // ones.
  const text = /^[^"]* [^"]*$/.test(passage) ? `"${passage}"` : passage
  openSheet('powerSearch', {
    beyondSearchOptions: {
      bundles: { customMode: streamToSearchSources(getEntryCollectionId(entry) ?? '') },
      layers: [{ type: 'matches', parts: [{ text }] }],
    },
  })
}

/**
 * Opens the sheet with the passage filled in as the phrase and the article's own collection as the
 * place where it applies. Nothing is muted here yet.
 */
function mutePassage(initialPhrase: string, entry: JSONEntry) {
  openSheet('muteFilter', { initialFilter: { streamId: getEntryCollectionId(entry) }, initialPhrase })
}

function postPassage(excerpt: string, entry: JSONEntry) {
  // The address of the blog comes from the user's preferences, so it may be missing or malformed.
  // Either case ends in a message, and no share page is opened.
  const blog = corvane.service('preferences').getPreference('wordpressUrlPrefix')
  const toast = corvane.service('toast')
  if (!blog) return toast.showMessage('Missing WordPress URL. See preferences.')
  // Only the scheme is checked, in any case of letters: HTTPS: passes, a bare host name does not.
  if (!/^https?:/i.test(blog)) return toast.showMessage('Wordpress URL should start with http or https')
  shareOnWordPress(blog, {
    title: entry.getTitle(),
    url: entry.getBestLink({ fallback: true }),
    excerpt,
    picture: entry.suggestVisual(),
  })
}

function searchGoogle(q: string) {
  // With `noopener` the new tab gets no reference to this window.
  window.open(`https://www.${GoogleDomain}/search?${buildQueryString({ q })}`, '_blank', 'noopener')
}
