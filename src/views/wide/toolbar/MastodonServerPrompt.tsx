/*
 * Wraps `TextInputModal` to ask for a server, starting from the one stored in the
 * `mastodonSharing` preference.
 */
import type { JSONEntry } from '../../../model/entry/entry'
import { shareOnOwnMastodon } from './share-targets'
import { TextInputModal } from './TextInputModal'

interface MastodonServerPromptProps {
  entry: JSONEntry
  onClose: () => void
}

/** Asks for the server of the user's account, and shares the article there. */
export function MastodonServerPrompt({ entry, onClose }: MastodonServerPromptProps) {
  const preferences = corvane.service('preferences')
  const share = (server: string) => {
    // The server isn't handed to `shareOnOwnMastodon`, so it is stored before that call. If the
    // call returns false, the prompt stays open with the typed text.
    preferences.setPreference('mastodonSharing', server)
    if (shareOnOwnMastodon(entry)) onClose()
  }
  return (
    <TextInputModal
      buttonLabel="Share"
      heading="Mastodon sharing"
      hint="Example: https://mastodon.example"
      initialInput={preferences.getPreference('mastodonSharing')}
      question="What is your Mastodon server URL?"
      onClose={onClose}
      onSuccess={share}
    />
  )
}
