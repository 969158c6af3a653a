import { useState } from 'react'
import { useAsked } from '../../../core/base/service-hooks'
import type { PageProps } from '../../../navigation/page-manager'
import type { Notebook } from '../../../services/integrations/evernote'
import { Check, EvernoteSign, Icon, Notebook as NotebookGlyph } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { Loading } from '../../../ui/kit/display/Loading'
import { MobileAddRemoveMenuItem } from '../../../ui/mobile/menu/MobileAddRemoveMenuItem'
import { MobileMenuItemMarker } from '../../../ui/mobile/menu/MobileMenuItemMarker'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { PageFailure } from '../../../ui/mobile/page/PageFailure'
import { RowsHeading } from '../saving/RowsHeading'

const sections = [
  ['Personal Notebooks', 'personal'],
  ['Business Notebooks', 'business'],
] as const

/** Saves an article into the user's notebooks. */
export function EvernotePage({ pageInfo, pageManager }: PageProps) {
  const {
    answer: notebooks,
    askAgain,
    error,
  } = useAsked(() => corvane.service('evernote').askListNotebooks())
  return (
    <MobilePage
      actionsLeft={false}
      actionsRight={<Button importance="tertiary" label="Done" onClick={() => pageManager.askClose()} />}
      isPadded={false}
      pageManager={pageManager}
      title="Save to Evernote"
    >
      {error !== undefined && <PageFailure error={error} onReload={askAgain} />}
      {!notebooks && !error && <Loading pageCentered />}
      {sections.map(([heading, kind]) => {
        const shown = notebooks?.filter(({ type }) => type === kind) ?? []
        if (shown.length === 0) return null
        return (
          <section key={kind}>
            <RowsHeading>{heading}</RowsHeading>
            {shown.map((notebook) => (
              <NotebookRow key={notebook.guid} entryId={pageInfo.key ?? ''} notebook={notebook} />
            ))}
          </section>
        )
      })}
    </MobilePage>
  )
}

function NotebookRow({ entryId, notebook }: { entryId: string; notebook: Notebook }) {
  const [state, setState] = useState<'saving' | 'saved'>()
  const save = async () => {
    if (state) return
    setState('saving')
    try {
      await corvane.service('evernote').askSaveEntry(entryId, notebook)
      setState('saved')
    } catch (error) {
      // The service has told the user.
      console.warn('[evernote] not saved', error)
      setState(undefined)
    }
  }
  const isSaved = state === 'saved'
  return (
    <MobileAddRemoveMenuItem
      loading={state === 'saving'}
      marker={isSaved && <MobileMenuItemMarker icon={<Icon glyph={Check} color="white" />} label="Saved" />}
      visual={
        isSaved ? (
          <Icon glyph={EvernoteSign} color="accent" />
        ) : (
          <Icon glyph={NotebookGlyph} color="secondary" />
        )
      }
      onClick={save}
    >
      {notebook.name}
    </MobileAddRemoveMenuItem>
  )
}
