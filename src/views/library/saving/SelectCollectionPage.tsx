/*
 * Shows the team's folders, the personal ones or both, and reports the picked one to the opener.
 * Each list is a Folders of its own, with its own request, so one can be used while the other
 * still loads or has failed. The page doesn't close itself after a choice; onCollectionSelect has
 * to do that.
 */
import { useAsked } from '../../../core/base/service-hooks'
import type { Collection } from '../../../model/library/collection'
import { getAllCategoryId, getEnterpriseAllCategoryId } from '../../../model/stream/stream-id'
import type { PageProps } from '../../../navigation/page-manager'
import { All, Folder } from '../../../ui/icons'
import { Loading } from '../../../ui/kit/display/Loading'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { MobilePageMessage } from '../../../ui/mobile/page/MobilePageMessage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { PickRow } from '../shared/PickRow'
import { RowsHeading } from '../shared/RowsHeading'
import './SelectCollectionPage.css'

/** A folder, or all of the user's or the team's sources. */
export type PickedCollection = Pick<Collection, 'id' | 'streamId' | 'label'>

export interface SelectCollectionProps {
  /**
   * Adds a row for all sources at the end of each list shown.
   */
  hasAllOption?: boolean
  /**
   * Adds "None" at the top of each list shown, so it appears twice when both lists are on.
   */
  hasNoneOption?: boolean
  /** Called with nothing for "None". It has to close the page. */
  onCollectionSelect?: (collection?: PickedCollection) => void
  /**
   * This and showTeamCollections are off by default. With neither, the page only says that there
   * is nothing to choose.
   */
  showPersonalCollections?: boolean
  showTeamCollections?: boolean
  title?: string
}

/** Lets the user choose a folder. Nothing is called when they leave without a choice. */
export function SelectCollectionPage({
  pageManager,
  showPersonalCollections = false,
  showTeamCollections = false,
  title = 'Pick a Folder',
  ...choices
}: PageProps & SelectCollectionProps) {
  // Headings are needed only to tell two lists apart; a single list goes without.
  const hasBoth = showPersonalCollections && showTeamCollections
  return (
    <MobilePage isPadded={false} pageManager={pageManager} title={title}>
      {!showTeamCollections && !showPersonalCollections && (
        <MobilePageMessage>There is nothing to choose</MobilePageMessage>
      )}
      {showTeamCollections && (
        <Folders
          {...choices}
          heading={hasBoth ? 'Your Team Folders' : undefined}
          all={{ label: 'All Team Feeds', id: getEnterpriseAllCategoryId() }}
          ask={() => corvane.service('enterprisecollections').askListCollections()}
        />
      )}
      {showPersonalCollections && (
        <Folders
          {...choices}
          heading={hasBoth ? 'Your Personal Folders' : undefined}
          all={{ label: 'All Personal Feeds', id: getAllCategoryId() }}
          ask={() => corvane.service('personalcollections').askListCollections()}
        />
      )}
    </MobilePage>
  )
}

interface FoldersProps
  extends Pick<SelectCollectionProps, 'hasAllOption' | 'hasNoneOption' | 'onCollectionSelect'> {
  /**
   * Without an id there is no "All" row, even if hasAllOption is set.
   */
  all: { id?: string; label: string }
  ask: () => Promise<Collection[]>
  heading?: string
}

/**
 * The optional rows wait for the folders too, so nothing can be picked from a list that is still
 * loading or has failed. The order is "None", the folders, then "All".
 */
function Folders({ all, ask, hasAllOption, hasNoneOption, heading, onCollectionSelect }: FoldersProps) {
  const asked = useAsked(ask, {}, '')
  const folders = asked.answer
  const { id: allId, label } = all
  // The "All" row has no Collection behind it, so it builds a PickedCollection with allId as both
  // id and streamId. "None" calls back without an argument, which is how the opener tells it from
  // a folder. The spinner is centred on the page only without a heading, since with one there is
  // another list to share the page with.
  return (
    <>
      {heading && <RowsHeading>{heading}</RowsHeading>}
      {!folders && (
        <PageLoading asked={asked}>
          <Loading className="SelectCollectionPage__loading" pageCentered={!heading} />
        </PageLoading>
      )}
      {folders && hasNoneOption && <PickRow label="None" onClick={() => onCollectionSelect?.()} />}
      {folders?.map((folder) => (
        <PickRow
          key={folder.id}
          glyph={Folder}
          label={folder.label}
          onClick={() => onCollectionSelect?.(folder)}
        />
      ))}
      {folders && hasAllOption && allId && (
        <PickRow
          glyph={All}
          label={label}
          onClick={() => onCollectionSelect?.({ id: allId, streamId: allId, label })}
        />
      )}
    </>
  )
}
