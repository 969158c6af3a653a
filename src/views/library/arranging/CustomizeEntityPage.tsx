/*
 * Shows the view settings of one stream and, for streams that can be changed, further options. The
 * stream id is the root of it all: it selects the entity to load, the context in which preferences
 * are kept, and the title. Preferences are read and set through usePagePreference, apart from the
 * entity, which is asked for again when folders or boards change. Removal takes two steps:
 * CustomizeOptions reports the click, then this page opens RemoveEntityDrawer.
 */
import pluralize from 'pluralize'
import { useState } from 'react'
import type { Occasions } from '../../../core/base/hear'
import { useAsked, useServiceObserver } from '../../../core/base/service-hooks'
import { EntrySortOptions, PopularEntrySortOptions } from '../../../model/preferences/values'
import { classifyStreamId, getStreamPageUri } from '../../../model/stream/stream-id'
import type { PageProps } from '../../../navigation/page-manager'
import type { PageContext } from '../../../services/preferences/preferences'
import { Button } from '../../../ui/kit/base/Button'
import { Loading } from '../../../ui/kit/display/Loading'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { MobilePageMessage } from '../../../ui/mobile/page/MobilePageMessage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { ChoiceField } from './ChoiceField'
import { CustomizeOptions } from './CustomizeOptions'
import { askEntity, type Entity } from './entity'
import { RemoveEntityDrawer } from './RemoveEntityDrawer'
import { usePagePreference } from './use-page-preference'

interface CustomizeEntityProps {
  isNewsletter?: boolean
  /** The title of the stream's own page. */
  label?: string
  /** Where the stream's page keeps its preferences. */
  pagePrefContext?: PageContext
}

const layouts = [
  { value: 'titleOnly', label: 'Text-only' },
  { value: 'magazine', label: 'Magazine' },
  { value: 'cards', label: 'Cards' },
] as const

const densities = [
  { value: 'compact', label: 'Compact' },
  { value: 'comfortable', label: 'Comfortable' },
] as const

const occasions: Occasions = {
  enterprisecollections: ['onCollectionsChanged'],
  enterprisetags: ['onTagsChanged'],
  personalcollections: ['onCollectionsChanged'],
  personaltags: ['onTagsChanged'],
}

/** The settings of one stream, and actions such as renaming it. */
export function CustomizeEntityPage({
  isNewsletter = false,
  label = '',
  pageInfo,
  pageManager,
  pagePrefContext,
}: PageProps & CustomizeEntityProps) {
  // Kept as state because the id can change while the page is open: a keyword alert may be
  // replaced by one with a new id. The page's key is just the starting value.
  const [streamId, setStreamId] = useState(pageInfo.key ?? '')
  useServiceObserver('keywordalerts', {
    onKeywordAlertReplaced(oldFeedId, newFeedId) {
      // Replacements of other alerts are ignored. A match moves the title, the preferences and the
      // loaded entity to the new id together.
      if (oldFeedId === streamId) setStreamId(newFeedId)
    },
  })
  const { isEnterprise, isGlobal, isPriority, isTag } = classifyStreamId(streamId)
  // Boards that every account has, such as "Read later", can't be changed.
  const hasOptions = !isTag || !isGlobal || isEnterprise
  // The contextId is written last, so it wins over one in pagePrefContext and the settings belong
  // to the stream shown here.
  const context = { ...pagePrefContext, contextId: getStreamPageUri(streamId) }
  const [layout, setLayout] = usePagePreference('entryOverviewSize.mobile', context)
  const [density, setDensity] = usePagePreference('density.mobile', context)
  const [sort, setSort] = usePagePreference('entrySort', context)
  const asked = useAsked(() => askEntity(streamId, label), occasions, streamId)
  const entity = asked.answer
  // Holds the entity as it was at the click, and not a mere flag. The drawer keeps its subject
  // even if the entity is loaded anew or is gone by then.
  const [removed, setRemoved] = useState<Entity>()

  return (
    <MobilePage
      actionsLeft={false}
      actionsRight={<Button importance="tertiary" label="Done" onClick={() => pageManager.askLeave()} />}
      pageManager={pageManager}
      title={describe(streamId)}
    >
      {drawChoices()}
      {removed && (
        <RemoveEntityDrawer
          entity={removed}
          pageManager={pageManager}
          onClose={() => setRemoved(undefined)}
        />
      )}
    </MobilePage>
  )

  function drawChoices() {
    // Has to come before the test of entity, or a page without an id would show loading or an
    // error.
    if (!streamId) return <MobilePageMessage>No feed, folder or board chosen</MobilePageMessage>
    // Only a missing entity leads to PageLoading, which gets asked and so can show an error too.
    // Once there is an entity, the choices are drawn without a look at asked.error.
    if (!entity) {
      return (
        <PageLoading asked={asked}>
          <Loading pageCentered details="details" />
        </PageLoading>
      )
    }
    return (
      <>
        <ChoiceField label="View" name="layout" options={layouts} value={layout} onChange={setLayout} />
        <ChoiceField
          label="Density"
          name="density"
          options={densities}
          value={density}
          onChange={setDensity}
        />
        {!isPriority && (
          <ChoiceField
            label="Sort by"
            name="sortBy"
            options={isTag ? EntrySortOptions : PopularEntrySortOptions}
            value={sort}
            onChange={setSort}
          />
        )}
        {hasOptions && (
          <CustomizeOptions
            context={context}
            entity={entity}
            isNewsletter={isNewsletter}
            onRemoveClick={() => setRemoved(entity)}
          />
        )}
      </>
    )
  }
}

/**
 * Builds the title from the kind of stream. A team board gives "Customize Team Board", and a
 * global board that isn't the team's gives "Customize Boards".
 */
function describe(streamId: string): string {
  const { isAll, isCategory, isEnterprise, isGlobal, isPriority, isTag } = classifyStreamId(streamId)
  // The order matters: a category that is also isAll is not called a folder and falls through to
  // the later tests. What matches none of them is a feed.
  const kind = isCategory && !isAll ? 'Folder' : isPriority ? 'Priority' : isTag ? 'Board' : 'Feed'
  return `Customize ${isEnterprise ? 'Team ' : ''}${isGlobal ? pluralize(kind) : kind}`
}
