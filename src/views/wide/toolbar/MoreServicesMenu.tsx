/*
 * Draws a popover with two views: the menu of actions, and the reasons for "Less like this", which
 * replace the menu in the same popover. `isOpen` and `isDisliked` decide what the popover shows,
 * while `isDeleting` controls a separate dialog. That dialog is rendered beside the popover, not
 * in it, so it doesn't depend on the menu staying open. Hiding an article and opening the dataset
 * tool are done by helpers here, and keeping it unread is left to the caller.
 */
import { useState } from 'react'
import { staffUrl } from '../../../ai/services/staff-tools'
import { LessLikeThisSelector } from '../../../ai/widgets/LessLikeThisSelector'
import { settings } from '../../../core/base/settings'
import { isOwnTeam } from '../../../model/account/sudo-session'
import { buildQueryString } from '../../../model/address/query-string'
import type { JSONEntry } from '../../../model/entry/entry'
import { Data, Delete, Dislike, Hide, MarkUnread, Options } from '../../../ui/icons'
import { Text } from '../../../ui/kit/base/Text'
import { Menu } from '../../../ui/kit/menu/Menu'
import { AnimateModal } from '../../../ui/kit/overlay/AnimateModal'
import { Popover } from '../../../ui/kit/overlay/Popover'
import { closeEntrySheet } from '../open-sheet'
import { findWideService } from '../services'
import { DeleteFileModal } from './DeleteFileModal'
import './MoreServicesMenu.css'
import { ShareBarButton } from './ShareBarButton'
import { ShareMenuItem } from './ShareMenuItem'

interface MoreServicesMenuProps {
  contextStream?: string
  entry: JSONEntry
  onKeepUnread: () => void
}

/** The menu of all actions for an article that have no button of their own. */
export function MoreServicesMenu({ contextStream, entry, onKeepUnread }: MoreServicesMenuProps) {
  const [isOpen, setIsOpen] = useState(false)
  const [isDisliked, setIsDisliked] = useState(false)
  const [isDeleting, setIsDeleting] = useState(false)
  // Falsy if the service isn't found or the article has no file. Both the "Delete File" row and
  // its dialog depend on it.
  const fileId = findWideService('files') && entry.getFileId()

  const changeOpen = (willOpen: boolean) => {
    setIsOpen(willOpen)
    // The reset is done on opening, not on closing. The selector closes the popover through
    // `setIsOpen` directly, past this function, and a reset here covers that way too. It also
    // keeps the menu from reappearing in a popover that is about to close.
    if (willOpen) setIsDisliked(false)
  }
  const hide = () => {
    const showError = (error: unknown) => corvane.service('toast').showError(error)
    // The sheet closes without waiting for the answer, so a failure can only be reported by a
    // toast.
    corvane.service('reader').askBuryEntry(entry.id, { contextStream }).catch(showError)
    closeEntrySheet()
  }

  return (
    <>
      <Popover
        button={<ShareBarButton glyph={Options} label="More services" />}
        caret
        closeOnClick={!isDisliked}
        isOpen={isOpen}
        onOpenChange={changeOpen}
        placement="bottom-end"
        tooltipContent="More services"
      >
        {isDisliked ? (
          <div ref={takeFocus} className="MoreServicesMenu__reasons" tabIndex={-1}>
            <LessLikeThisSelector entry={entry} onClose={() => setIsOpen(false)} />
          </div>
        ) : (
          <Menu aria-label="More services" minWidth={200} tagName="div">
            {settings.aiStaffBase && isOwnTeam() && (
              <ShareMenuItem glyph={Data} label="Readability Dataset" onClick={() => openDataset(entry)} />
            )}
            <ShareMenuItem glyph={Hide} label="Hide" onClick={hide} />
            <ShareMenuItem glyph={MarkUnread} label="Keep Unread" onClick={onKeepUnread} />
            <ShareMenuItem
              closeOnClick={false}
              glyph={Dislike}
              iconColor={entry.getFeedback() ? 'accent' : 'secondary'}
              label={
                <Text tagName="span" color={entry.getFeedback() ? 'accent' : 'primary'} size="inherit">
                  Less like this
                </Text>
              }
              onClick={() => setIsDisliked(true)}
            />
            {fileId && (
              <ShareMenuItem glyph={Delete} label="Delete File" onClick={() => setIsDeleting(true)} />
            )}
          </Menu>
        )}
      </Popover>
      <AnimateModal>
        {fileId && isDeleting && <DeleteFileModal fileId={fileId} onClose={() => setIsDeleting(false)} />}
      </AnimateModal>
    </>
  )
}

/** The chosen row was removed from the page, and the focus was lost with it. */
function takeFocus(reasons: HTMLElement | null) {
  // React calls a ref with null when the element goes away, hence the `?.`. The function stands
  // outside the component so that its identity is stable: an inline one would be called again on
  // each render and would pull the focus back from the reasons.
  reasons?.focus({ preventScroll: true })
}

/** Opens the tool in which our staff rate how well the text of an article was extracted. */
function openDataset(entry: JSONEntry) {
  // The canonical address comes first, and the best link is used only if there is none.
  const query = buildQueryString({ url: entry.getCanonicalUrl() ?? entry.getBestLink({ fallback: true }) })
  window.open(staffUrl(`/ml-topics-datasets/readability/annotate?${query}`), '_blank', 'noopener')
}
