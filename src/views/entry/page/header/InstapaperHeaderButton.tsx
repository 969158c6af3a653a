/*
 * Connects the general copy button with Instapaper. Unlike with Evernote, saving happens in place
 * through the service, wrapped so that a slow answer is told.
 */
import { useAnswer } from '../../../../core/base/service-hooks'
import { tellWhenSlow } from '../../../../core/base/tell-when-slow'
import { InstapaperSign } from '../../../../ui/icons'
import { OutsideCopyButton } from './OutsideCopyButton'

export function InstapaperHeaderButton({ entryId }: { entryId: string }) {
  const instapaper = corvane.service('instapaper')
  // The event covers articles added while the button is shown.
  const address = useAnswer(
    () => instapaper.askBookmarkUrl(entryId),
    { instapaper: ['onInstapaperAdded'] },
    entryId,
  )
  return (
    <OutsideCopyButton
      title="Instapaper"
      glyph={InstapaperSign}
      address={address}
      askSave={() => tellWhenSlow(instapaper.askAdd(entryId))}
    />
  )
}
