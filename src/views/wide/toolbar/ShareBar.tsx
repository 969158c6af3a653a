/*
 * Lays out the row of buttons for an article and decides which sharing services appear in it.
 * Services come from two lists: the row shows those that the user has enabled, the "Share" menu a
 * fixed selection, and `isOffered` filters both. A click on a service goes through `share`, which
 * first checks for a user and then hands the target two callbacks, for the Mastodon prompt and for
 * the settings. The prompt is rendered outside the row, so it doesn't vanish with the menu that
 * led to it.
 */
import { useState } from 'react'
import { askSignup } from '../../../auth/ask-signup'
import { useServiceValue } from '../../../core/base/service-hooks'
import { copyToClipboardWithToast } from '../../../core/device/copy-with-toast'
import { isOwnTeam, isSudoSession } from '../../../model/account/sudo-session'
import type { JSONEntry } from '../../../model/entry/entry'
import { PreferenceSectionTitles } from '../../../model/preferences/values'
import { Bookmark, Copy, Settings, Share } from '../../../ui/icons'
import { ButtonRow } from '../../../ui/kit/base/ButtonRow'
import { DropdownMenu } from '../../../ui/kit/menu/DropdownMenu'
import { AnimateModal } from '../../../ui/kit/overlay/AnimateModal'
import { usePreferencesModal } from '../../../ui/mobile/page/use-preferences-modal'
import { useEntry } from '../../article/use-entry'
import { useReadLater } from '../../entry/page/header/use-read-later'
import { AddToDatasetButton } from '../datasets/AddToDatasetButton'
import { findWideService } from '../services'
import { CopyToClipboardMenu } from './CopyToClipboardMenu'
import { EvernoteButton } from './EvernoteButton'
import { MastodonServerPrompt } from './MastodonServerPrompt'
import { MoreServicesMenu } from './MoreServicesMenu'
import { OneNoteButton } from './OneNoteButton'
import { SaveToBoardsButton } from './SaveToBoardsButton'
import './ShareBar.css'
import { ShareActionButton, ShareBarButton } from './ShareBarButton'
import { ShareMenuItem } from './ShareMenuItem'
import { type ShareTarget, type ShareTargetId, shareTargets } from './share-targets'

interface ShareBarProps {
  /** The stream from which the article was opened. */
  contextStream?: string
  entry: JSONEntry
  /** Whether keyboard shortcuts are for this article, of all that are open in a list. */
  isSelected: boolean
  onKeepUnread: () => void
}

/** The services that can have a button. The user chooses among them, and there is room for four. */
const rowServices = [
  'customSharing',
  'mastodon',
  'evernote',
  'instapaper',
  'oneNote',
  'twitter',
  'facebook',
  'linkedIn',
  'buffer',
  'email',
  'wordPress',
  'threads',
  'bluesky',
] as const

/**
 * The order here is the order in the menu. The user's preferences don't affect it, so a service
 * can appear in the row and in the menu at once.
 */
const menuServices = ['twitter', 'email', 'buffer', 'mastodon', 'facebook', 'bluesky', 'redef'] as const

/** The toolbar of an article: saving, filing and sharing it. */
export function ShareBar({ contextStream, entry: givenEntry, isSelected, onKeepUnread }: ShareBarProps) {
  // The entry is looked up by its id, and the given one serves until the lookup has a result.
  const entry = useEntry(givenEntry.id) ?? givenEntry
  const { isQuicklisted, toggle } = useReadLater(entry)
  const preferencesModal = usePreferencesModal()
  // Reads the preferences again when they change, so the row follows the settings without a
  // reload. The spread makes a mutable array of the read-only list.
  const enabledServices = useServiceValue('preferences', 'onPreferenceChanged', (preferences) =>
    preferences.getEnabledSharingServices([...rowServices]),
  )
  const [isAskingServer, setIsAskingServer] = useState(false)

  const openSettings = () => preferencesModal.open(PreferenceSectionTitles.sharing)
  const share = ({ isForEverybody = false, share }: ShareTarget) => {
    // A target counts as reserved for users with an account unless it says otherwise. Without a
    // user id, the sign-up is requested and nothing is shared.
    if (!isForEverybody && !corvane.getUserId()) return askSignup()
    // A target can't open dialogs itself, so it gets these callbacks and decides whether to call
    // them.
    share(entry, { askMastodonServer: () => setIsAskingServer(true), openSettings })
  }
  const copy = () => void copyToClipboardWithToast(entry.getBestLink({ fallback: true }))

  return (
    <>
      <ButtonRow aria-label="Article toolbar" className="ShareBar" justify="end" role="group">
        <AddToDatasetButton entry={entry} />
        {rowServices
          .filter((id) => enabledServices.includes(id) && isOffered(id))
          .slice(0, 4)
          .map((id) => {
            // These two have components of their own because they also show whether a copy was
            // saved. Returning here also narrows `id` to the keys of `shareTargets` for the lookup
            // below.
            if (id === 'evernote') return <EvernoteButton key={id} entry={entry} />
            if (id === 'oneNote') return <OneNoteButton key={id} entry={entry} />
            const target = shareTargets[id]
            return (
              <ShareActionButton
                key={id}
                glyph={target.glyph}
                label={target.tooltip}
                onClick={() => share(target)}
              />
            )
          })}
        <SaveToBoardsButton contextStream={contextStream} entry={entry} isSelected={isSelected} />
        <ShareActionButton
          aria-pressed={isQuicklisted}
          glyph={Bookmark}
          isFilled
          isOn={isQuicklisted}
          label="Read later"
          onClick={() => void toggle()}
        />
        {isSudoSession() || isOwnTeam() ? (
          <CopyToClipboardMenu entry={entry} />
        ) : (
          <ShareActionButton glyph={Copy} label="Copy to clipboard" onClick={copy} />
        )}
        <DropdownMenu
          align="end"
          caret
          minWidth={195}
          tooltipContent="Share"
          trigger={<ShareBarButton glyph={Share} label="Share" />}
        >
          {menuServices.filter(isOffered).map((id) => (
            <ShareMenuItem
              key={id}
              glyph={shareTargets[id].glyph}
              label={shareTargets[id].label}
              onClick={() => share(shareTargets[id])}
            />
          ))}
          <ShareMenuItem glyph={Settings} label="Personalize" onClick={openSettings} />
        </DropdownMenu>
        <MoreServicesMenu contextStream={contextStream} entry={entry} onKeepUnread={onKeepUnread} />
      </ButtonRow>
      <AnimateModal>
        {isAskingServer && <MastodonServerPrompt entry={entry} onClose={() => setIsAskingServer(false)} />}
      </AnimateModal>
    </>
  )
}

/**
 * Tells whether a service can be used now, whatever the user has chosen. The row applies it before
 * taking the first four, so an unavailable service gives up its place: with Mastodon, OneNote,
 * Facebook, LinkedIn and email chosen but OneNote not connected, the other four are shown.
 */
function isOffered(id: ShareTargetId | 'evernote' | 'oneNote'): boolean {
  if (id === 'evernote') return true
  if (id === 'oneNote') {
    // Needs both the service and a connected account; the profile is asked only if the service is
    // found.
    return Boolean(findWideService('oneNote')) && corvane.service('profile').isIntegrationConnected('oneNote')
  }
  const target: ShareTarget = shareTargets[id]
  // A target without a check of its own is offered.
  return target.isOffered?.() ?? true
}
