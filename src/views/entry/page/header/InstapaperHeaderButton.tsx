import { useAnswer } from '../../../../core/base/service-hooks'
import { InstapaperSign } from '../../../../ui/icons'
import { CopyButton } from './CopyButton'

export function InstapaperHeaderButton({ entryId }: { entryId: string }) {
  const instapaper = corvane.service('instapaper')
  const address = useAnswer(
    () => instapaper.askBookmarkUrl(entryId),
    { instapaper: ['onInstapaperAdded'] },
    entryId,
  )
  return (
    <CopyButton
      title="Instapaper"
      glyph={InstapaperSign}
      address={address}
      askSave={() => instapaper.askAdd(entryId)}
    />
  )
}
