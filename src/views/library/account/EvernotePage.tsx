/*
 * Lists the user's notebooks by kind and saves one article into those that are tapped. Until
 * useNotebooks has an answer, or when it has an error, the loading screen is drawn; the answer
 * 'out of reach' leads to a button that asks for consent. A tap calls the Evernote service, but
 * the row turns to "Saved" through the onEvernoteAdded event that useNotebooksWith collects, not
 * through the end of the call.
 */
import { useState } from 'react'
import { askSignup } from '../../../auth/ask-signup'
import { askWithin } from '../../../core/base/ask-within'
import { useServiceObserver } from '../../../core/base/service-hooks'
import { PATIENCE, tellWhenSlow } from '../../../core/base/tell-when-slow'
import type { PageProps } from '../../../navigation/page-manager'
import type { Notebook } from '../../../services/integrations/evernote'
import { EvernoteSign, Icon, Notebook as NotebookGlyph } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { EmptyStateWithActions } from '../../../ui/mobile/page/EmptyStateWithActions'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { RowsHeading } from '../shared/RowsHeading'
import { ToggleRow } from '../shared/ToggleRow'
import { askConsent, notebookSections, useNotebooks } from './use-notebooks'

/** Saves an article into the user's notebooks. */
export function EvernotePage({ pageInfo, pageManager }: PageProps) {
  // The key of the page is the id of the article to be saved.
  const { key: entryId = '' } = pageInfo
  const asked = useNotebooks()
  const notebooks = asked.answer
  const savedTo = useNotebooksWith(entryId)
  return (
    <MobilePage
      actionsLeft={false}
      actionsRight={<Button importance="tertiary" label="Done" onClick={() => pageManager.askLeave()} />}
      isPadded={!Array.isArray(notebooks)}
      pageManager={pageManager}
      title="Save to Evernote"
    >
      {drawNotebooks()}
    </MobilePage>
  )

  function drawNotebooks() {
    // An error wins over notebooks that are already there, so the list isn't drawn beside a
    // failure.
    if (!notebooks || asked.error) return <PageLoading asked={asked} />
    if (notebooks === 'out of reach') return <ConnectionNeeded />
    return notebookSections.map(([heading, kind]) => {
      // A kind without notebooks gets no heading, and a notebook whose type is in none of the
      // sections isn't shown.
      const shown = notebooks.filter(({ type }) => type === kind)
      if (shown.length === 0) return null
      return (
        <section key={kind}>
          <RowsHeading>{heading}</RowsHeading>
          {shown.map((notebook) => (
            <NotebookRow
              key={notebook.guid}
              isSaved={savedTo.includes(notebook.guid)}
              name={notebook.name}
              onSave={() => corvane.service('evernote').askSaveEntry(entryId, notebook)}
            />
          ))}
        </section>
      )
    })
  }
}

/** Notebooks into which the article was saved since the page was opened, maybe only after a new consent. */
function useNotebooksWith(entryId: string) {
  // Begins empty at each mount, so saves from an earlier visit to the page are not marked.
  const [guids, setGuids] = useState<Notebook['guid'][]>([])
  useServiceObserver('evernote', {
    onEvernoteAdded(addedId, { guid }) {
      // Saves of other articles are passed over. The update builds on the latest list, so two
      // saves that end close together are both kept.
      if (addedId === entryId) setGuids((others) => [...others, guid])
    },
  })
  return guids
}

function ConnectionNeeded() {
  const [isConnecting, setIsConnecting] = useState(false)
  const connect = async () => {
    // A connection belongs to an account, so a visitor without a user id is sent to sign up before
    // the button turns busy.
    if (!corvane.getUserId()) return askSignup()
    setIsConnecting(true)
    await askWithin(PATIENCE, tellWhenSlow(askConsent()))
    setIsConnecting(false)
  }
  return (
    <EmptyStateWithActions
      description="Connect Tandro to your Evernote account to save articles in your notebooks."
      actions={[{ label: 'Connect to Evernote', loading: isConnecting, onClick: connect }]}
    />
  )
}

interface NotebookRowProps {
  isSaved: boolean
  name?: string
  onSave: () => Promise<void>
}

/** A notebook, into which the article can be saved once. */
function NotebookRow({ isSaved, name, onSave }: NotebookRowProps) {
  const [isSaving, setIsSaving] = useState(false)
  // Runs only for a notebook that isn't saved yet. The rejection is caught here so that the busy
  // state also ends after a failure, and the row can be tapped again. Success needs no code here,
  // as isSaved comes from the parent.
  const save = async () => {
    setIsSaving(true)
    // The service has shown the error to the user.
    await tellWhenSlow(onSave()).catch((error) => console.warn('[evernote] not saved', error))
    setIsSaving(false)
  }
  return (
    <ToggleRow
      addedLabel="Saved"
      isAdded={isSaved}
      isBusy={isSaving}
      visual={
        isSaved ? (
          <Icon glyph={EvernoteSign} color="accent" />
        ) : (
          <Icon glyph={NotebookGlyph} color="secondary" />
        )
      }
      onClick={() => !isSaved && save()}
    >
      {name}
    </ToggleRow>
  )
}
