/*
 * Connects the general copy button with Evernote. Saving opens a helper page for the article
 * instead of storing anything here; the address of the note comes from the service.
 */
import { useAnswer } from '../../../../core/base/service-hooks'
import { pageRoute } from '../../../../model/address/page-route'
import { EvernoteSign } from '../../../../ui/icons'
import { OutsideCopyButton } from './OutsideCopyButton'

export function EvernoteHeaderButton({ entryId }: { entryId: string }) {
  const evernote = corvane.service('evernote')
  // Named with the event of an added note, so the button can learn of it.
  const address = useAnswer(
    () => evernote.askEvernoteUrl(entryId),
    { evernote: ['onEvernoteAdded'] },
    entryId,
  )
  return (
    <OutsideCopyButton
      title="Evernote"
      glyph={EvernoteSign}
      address={address}
      askSave={() =>
        corvane.service('tabsManager').askOpenNewPage(pageRoute('evernote', entryId), { helperPage: true })
      }
      setUp={() => evernote.setUpSharing()}
    />
  )
}
