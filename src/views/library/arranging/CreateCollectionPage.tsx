/*
 * Shows a form for a new folder and, when it is sent, makes the folder, puts the sources in and
 * reports the outcome. The page's key is the source it was opened from, if there is one, and the
 * remaining props go to askFollowIn unchanged. Name, access and the sending state live here and
 * not in the fields, because CreatePage unmounts the fields while it waits.
 */
import { useState } from 'react'
import { askWithin } from '../../../core/base/ask-within'
import { useAsked } from '../../../core/base/service-hooks'
import { capitalize } from '../../../model/text/letter-case'
import type { PageProps } from '../../../navigation/page-manager'
import { Topic } from '../../../ui/icons'
import { Field } from '../../../ui/kit/form/Field'
import { FormGroup } from '../../../ui/kit/form/FormGroup'
import { SearchInput } from '../../../ui/kit/form/SearchInput'
import { PickRow } from '../shared/PickRow'
import { AccessField, getInitialAccess } from './AccessField'
import { CreatePage } from './CreatePage'
import { askFollowIn, type FollowOptions } from './follow-in'
import { createFolderMaker } from './shelf-maker'
import { useName } from './use-name'
import { useSending } from './use-sending'

interface CreateCollectionProps extends FollowOptions {
  isPersonal?: boolean
}

/** Creates a folder. If the page was opened from a source or a starter kit, the folder gets its sources. */
export function CreateCollectionPage({
  isPersonal = false,
  pageInfo,
  pageManager,
  ...options
}: PageProps & CreateCollectionProps) {
  const { key: feedId } = pageInfo
  const { error, isUsable, name, type } = useName()
  const [access, setAccess] = useState(() => getInitialAccess(isPersonal))
  const { isSending, send } = useSending(pageManager)
  // React calls createFolderMaker once, as the initial state, and keeps the function it returns. A
  // second attempt to send therefore uses the same maker as the first.
  const [askMake] = useState(createFolderMaker)
  // While suggestions is undefined the page shows that it is waiting. An empty list counts as an
  // answer and lets the form appear.
  const { answer: suggestions } = useAsked(() => askSuggestions(feedId), {}, feedId ?? '')

  const create = () =>
    send(async () => {
      const { feeds, starterKitName = '' } = options
      // Phone keyboards add a blank after a completed word.
      const label = name.trim()
      // The folder has to exist before sources can be put in it. The message comes after both
      // steps, so it doesn't appear when either of them fails.
      await askFollowIn(await askMake(access, { label }), feedId, options)
      const outcome = feeds ? `${starterKitName} added to ${label} folder` : 'Folder created'
      corvane.service('toast').showMessage(outcome)
    })

  return (
    <CreatePage
      canCreate={isUsable}
      isWaiting={isSending || !suggestions}
      pageManager={pageManager}
      title="Create a folder"
      onCreate={create}
    >
      <FormGroup>
        <Field label="Folder name">
          <SearchInput error={error} placeholder="e.g. Tech" value={name} onChange={type} />
        </Field>
        {suggestions?.map((topic) => (
          <PickRow key={topic} glyph={Topic} label={topic} onClick={() => type(topic)} />
        ))}
      </FormGroup>
      <AccessField access={access} onChange={setAccess} />
    </CreatePage>
  )
}

/** Topics of the source as suggestions for the name. Returns none when the cloud is slow. */
async function askSuggestions(feedId: string | undefined): Promise<string[]> {
  // Without a source there is nothing to wait for, and the empty list opens the form.
  if (!feedId) return []
  const feed = await askWithin(3000, corvane.service('feeds').askMetadata(feedId))
  // Topics that are equal once capitalized are offered once, which also keeps the React keys of
  // the rows unique. Without a feed or topics, the Set is built from undefined and is empty.
  return [...new Set(feed?.topics?.map(capitalize))]
}
