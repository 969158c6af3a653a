/*
 * Shows the form for a mute filter and leads the user through what it still lacks.
 * `useMuteFilterForm` holds the fields, and the pages and drawers opened from here hand their
 * choice to its `change`. When the page opens, it asks for a folder and then for a term, skipping
 * what is already there. The preview below the fields follows the current folder, term and
 * matching, and is asked for anew when one of them changes.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { pageRoute } from '../../../model/address/page-route'
import type { LayerPart } from '../../../model/ai/layer'
import { getErrorMessage } from '../../../model/error-message'
import {
  getTermLabel,
  type MuteFilter,
  type MuteFilterJson,
  muteFilterDurationList,
} from '../../../model/library/mute-filter'
import { classifyStreamId, getAllStreamsId } from '../../../model/stream/stream-id'
import type { PageProps } from '../../../navigation/page-manager'
import { All, Duration, Folder, Icon, TextOnly, TitleOnly } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { H5 } from '../../../ui/kit/base/Heading'
import { Text } from '../../../ui/kit/base/Text'
import { Loading } from '../../../ui/kit/display/Loading'
import { MobileSelect } from '../../../ui/mobile/form/MobileSelect'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { CancelButton } from '../../../views/library/arranging/CancelButton'
import { ExampleEntryList } from '../../../views/streams/cards/ExampleEntryList'
import { pickFolder } from '../../mute-filters/rule-actions'
import { useMutedEntries } from '../../mute-filters/use-muted-entries'
import { LayerPartChip } from '../../widgets/chips/LayerPartChip'
import { ChoiceDrawer } from './ChoiceDrawer'
import './MuteFilterFormPage.css'
import { useMuteFilterForm } from './use-mute-filter-form'

/**
 * The most articles in the preview. `useMutedEntries` stops asking for pages once it has this
 * many.
 */
const EXAMPLES = 20

/**
 * The first entry is also the fallback for a value that isn't listed. `as const` keeps the values
 * as literal types, which `change` needs for `salience`.
 */
const saliences = [
  { glyph: TextOnly, label: 'Everything', value: 'mention' },
  { glyph: TitleOnly, label: 'Title only', value: 'about' },
] as const

/**
 * `ChoiceDrawer` wants a glyph for each option, so all durations share one.
 */
const durations = muteFilterDurationList.map((duration) => ({ ...duration, glyph: Duration }))

export interface MuteFilterFormProps {
  /** The fields to start with. */
  initialFilter?: Partial<MuteFilter>
  /** The filter exists already, and is updated. */
  isUpdating?: boolean
}

/** Creates or updates a mute filter, and shows which articles it would hide. */
export function MuteFilterFormPage({
  initialFilter = {},
  isUpdating = false,
  pageManager,
}: PageProps & MuteFilterFormProps) {
  const tabsManager = corvane.service('tabsManager')
  const form = useMuteFilterForm(initialFilter, isUpdating, pageManager)
  const { change, duration, label, salience, streamId, streamLabel, term } = form
  // One state for both drawers, so they can't be open at the same time.
  const [openDrawer, setOpenDrawer] = useState<'duration' | 'salience'>()
  const closeDrawer = () => setOpenDrawer(undefined)

  // Opens the page to choose a term. It is used by the empty field and by the steps that run when
  // the form opens.
  const askForTerm = () => {
    const props = {
      hideSuggestions: true,
      // Called with null when nothing was chosen. The page is closed in that case too, but the
      // term stays as it was.
      onSelectIxoTopic(part: LayerPart | null) {
        void tabsManager.askBack()
        if (part) change({ term: part })
      },
    }
    void tabsManager.askOpenNewPage(pageRoute('selectIxoTopic'), { helperPage: true, props })
  }

  // Opens the page to pick a folder, and goes on to the term if there was none when the folder
  // page opened. For an empty form, the user thus sees the folder page, then the term page, then
  // the form. With the term "ferry" already filled in, the folder page leads straight back.
  const askForFolder = () =>
    pickFolder(async (folder) => {
      // The id and the label change together, because a label left from the last folder would be
      // shown for the new one.
      change({ streamId: folder.streamId, streamLabel: folder.label })
      // The folder page has to be gone before the term page opens, or going back would close the
      // wrong one. Its animation is skipped when another page follows at once.
      await tabsManager.askBack({ skipAnimation: !label })
      if (!label) askForTerm()
    })

  // Checks the id of the folder and not its label. A filter whose folder can't be found therefore
  // opens no page by itself, and the user sees the empty field next to the word that was kept.
  const askForMissing = useEffectEvent(() => {
    if (!streamId) askForFolder()
    else if (!label) askForTerm()
  })
  // Runs when the form opens and not after later changes. Otherwise, deleting the term from its
  // field would open the term page again.
  useEffect(() => askForMissing(), [])

  // The hook replaces an absent matching by 'mention', so a filter without one shows "Everything".
  const salienceChoice = saliences.find(({ value }) => value === salience) ?? saliences[0]
  return (
    <MobilePage
      isPadded={false}
      pageManager={pageManager}
      title={isUpdating ? 'Refine Mute Filter' : 'New Mute Filter'}
      actionsLeft={<CancelButton isSending={form.isSaving} pageManager={pageManager} />}
      actionsRight={
        <Button
          importance="tertiary"
          color={label ? 'accent' : undefined}
          disabled={!form.canSave}
          label={isUpdating ? 'Update' : 'Create'}
          loading={form.isSaving}
          onClick={form.save}
        />
      }
    >
      {/* No other page may open while this one saves: it would be closed in place of this one. */}
      <div className="MuteFilterFormPage" inert={form.isSaving}>
        <Field title="Folder" isLoading={form.isLoadingFolder}>
          <MobileSelect
            iconComponent={isAllFeeds(streamId) ? All : Folder}
            placeholder="Select a Folder"
            selectedValue={streamLabel}
            onClick={askForFolder}
          />
        </Field>
        <Field title="Mute" isLoading={form.isLoadingTerm}>
          {term ? (
            <>
              <LayerPartChip part={term} type="matches" onDeletePart={() => change({ term: undefined })} />
              <Button
                aria-label={`Matching: ${salienceChoice.label}`}
                className="MuteFilterFormPage__salience-button"
                iconStart={<Icon glyph={salienceChoice.glyph} />}
                importance="tertiary"
                onClick={() => setOpenDrawer('salience')}
              />
            </>
          ) : (
            <MobileSelect placeholder="Company, product, or keyword" onClick={askForTerm} />
          )}
        </Field>
        {label && streamLabel && (
          <Field title="Duration">
            <MobileSelect
              selectedValue={durations.find(({ value }) => value === duration)?.label}
              onClick={() => setOpenDrawer('duration')}
            />
          </Field>
        )}
        {(streamLabel || form.isLoadingFolder) && !form.isLoadingTerm && (
          <Preview salience={salience} streamId={streamId} term={term} />
        )}
      </div>
      {openDrawer === 'salience' && (
        <ChoiceDrawer
          title="Matching"
          options={saliences}
          value={salience}
          onChange={(value) => change({ salience: value })}
          onClose={closeDrawer}
        />
      )}
      {openDrawer === 'duration' && (
        <ChoiceDrawer
          title="Duration"
          options={durations}
          value={duration}
          onChange={(value) => change({ duration: value })}
          onClose={closeDrawer}
        />
      )}
    </MobilePage>
  )
}

/**
 * `isLoading` is optional, as the duration is never loaded.
 */
interface FieldProps {
  children: ReactNode
  isLoading?: boolean
  title: string
}

/**
 * Shows a spinner in place of the control while its value is loading, so that the user isn't
 * offered an empty field that is about to be filled. The heading stays.
 */
function Field({ children, isLoading = false, title }: FieldProps) {
  return (
    <Section title={title}>
      <div className="MuteFilterFormPage__field">{isLoading ? <Loading margin="none" /> : children}</div>
    </Section>
  )
}

/**
 * The heading and frame that the fields share with the preview.
 */
function Section({ children, title }: Pick<FieldProps, 'children' | 'title'>) {
  return (
    <section className="MuteFilterFormPage__section">
      <H5 tagName="h2" light>
        {title}
      </H5>
      {children}
    </section>
  )
}

/**
 * Recognizes both the ids that `classifyStreamId` counts as all and the id from `getAllStreamsId`.
 * The check for undefined matters if the latter has no id to give: two undefined values would be
 * equal, and a form without a folder would show the glyph for all.
 */
function isAllFeeds(streamId: string | undefined): boolean {
  return classifyStreamId(streamId).isAll || (streamId !== undefined && streamId === getAllStreamsId())
}

/** Articles that the filter would hide as it is now. */
function Preview({ salience, streamId, term }: Partial<MuteFilterJson>) {
  // Nearly all articles contain any single letter.
  const query =
    streamId && term && (getTermLabel(term)?.length ?? 0) > 1 ? { salience, streamId, term } : undefined
  // Has to be called before the return below, because React needs the same hooks in each render.
  // With the term "a" the query is undefined and nothing is asked for; with "tv" it is sent.
  const asked = useMutedEntries(query, EXAMPLES)
  // `isAsking` hides an earlier error while a new attempt is running, so that "Reload" has a
  // visible effect.
  const { answer, askAgain, error, isAsking } = asked
  if (!query) return null
  return (
    <Section title="Preview">
      {error && !isAsking ? (
        <div className="MuteFilterFormPage__field">
          <Text size="02">Invalid filter / Error: {getErrorMessage(error)}</Text>
          <Button importance="secondary" label="Reload" size="medium" onClick={askAgain} />
        </div>
      ) : answer ? (
        <ExampleEntryList entries={answer} noEntriesText="No matching articles." />
      ) : (
        <PageLoading asked={asked}>
          <ExampleEntryList loading />
        </PageLoading>
      )}
    </Section>
  )
}
