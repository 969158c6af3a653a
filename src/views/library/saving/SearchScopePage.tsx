/*
 * Offers groups of places to search and passes the chosen one to the opener as a label with its
 * sources. useSections loads four lists, then builds the groups according to whether the user is
 * signed in and has business access. The page leaves out groups without rows, and select reports
 * the choice before it asks the page to leave.
 */
import type { LucideIcon } from 'lucide-react'
import { getAllBoardsSources, getAllFeedsSources, getAnnotatedSource } from '../../../model/ai/own-sources'
import type { SourceItem } from '../../../model/ai/source-item'
import {
  getAllCategoryId,
  getAllTagId,
  getEnterpriseAllCategoryId,
  getEnterpriseAllTagId,
  getReadLaterTagId,
  getRecentlyReadTagId,
} from '../../../model/stream/stream-id'
import type { PageProps } from '../../../navigation/page-manager'
import { Annotated, Board, Bookmark, Discover, Feed, Folder, History } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { Loading } from '../../../ui/kit/display/Loading'
import { FormGroup } from '../../../ui/kit/form/FormGroup'
import { Label } from '../../../ui/kit/form/Label'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { PickRow } from '../shared/PickRow'
import { useList } from '../shared/use-list'

/**
 * The label is what the row shows. The sources can carry labels of their own, as with "All Feeds",
 * whose source may be called "All Personal Feeds".
 */
export interface SearchScope {
  label: string
  sourceItems: SourceItem[]
}

export interface SearchScopeProps {
  onScopeSelect?: (scope: SearchScope) => void
}

/** Lets the user choose where to search, and closes itself after the choice. */
export function SearchScopePage({ onScopeSelect, pageManager }: PageProps & SearchScopeProps) {
  const sections = useSections()
  // The opener is told first, so it knows the choice before the page starts to leave. Leaving
  // isn't awaited.
  const select = (scope: SearchScope) => {
    onScopeSelect?.(scope)
    void pageManager.askLeave()
  }
  return (
    <MobilePage
      actionsLeft={<Button importance="tertiary" label="Done" onClick={() => pageManager.askLeave()} />}
      pageManager={pageManager}
      title="Search in"
    >
      {!sections && <Loading pageCentered />}
      {sections
        ?.filter(({ rows }) => rows.length > 0)
        .map(({ heading, rows }) => (
          <FormGroup key={heading ?? 'all'}>
            {heading && <Label tagName="div">{heading}</Label>}
            {rows.map(([glyph, scope]) => (
              <PickRow
                key={scope.sourceItems[0]?.id}
                glyph={glyph}
                label={scope.label}
                onClick={() => select(scope)}
              />
            ))}
          </FormGroup>
        ))}
    </MobilePage>
  )
}

/**
 * The glyph is kept beside the scope because it is only for display: onScopeSelect gets the scope
 * alone.
 */
type Row = [LucideIcon, SearchScope]

/** Returns nothing until all lists are loaded. */
function useSections(): { heading?: string; rows: Row[] }[] | undefined {
  // All four lists are asked for, whoever the user is. Hooks have to run in the same order on each
  // render, so neither isMember nor an early return may come between them.
  const teamFolders = useList(() => corvane.service('enterprisecollections').askListSubscribedCollections(), {
    enterprisecollections: ['onCollectionsChanged'],
  })
  const teamBoards = useList(() => corvane.service('enterprisetags').askListSubscribedTags(), {
    enterprisetags: ['onTagsChanged'],
  })
  const folders = useList(() => corvane.service('personalcollections').askListCollections(), {
    personalcollections: ['onCollectionsChanged', 'onFeedChanged'],
  })
  const boards = useList(() => corvane.service('personaltags').askListTags(), {
    personaltags: ['onTagsChanged'],
  })
  // Only a missing list holds the page back. An empty array is truthy and counts as loaded.
  if (!teamFolders || !teamBoards || !folders || !boards) return undefined

  const isSignedIn = Boolean(corvane.getUserId())
  const isMember = corvane.hasBusinessAccess()
  const folderRows = (items: Labelled[]) => items.map(({ id, label }) => row(Folder, label, id))
  // Read later is an ordinary tag in the list of boards, told apart by its id to get the bookmark.
  const boardRows = (items: Labelled[]) =>
    items.map(({ id, label }) => row(id === getReadLaterTagId() ? Bookmark : Board, label, id))
  // Groups may be empty here, as the page filters them. A signed-in user without business access
  // who has two folders and no boards sees the first group with five rows and "Feeds" with two.
  // For a member, the "All" rows keep each group visible even when its list is empty.
  return [
    {
      rows: [
        ...(isSignedIn ? listGeneralScopes() : []),
        row(Discover, 'Across the web', 'topic/global.popular'),
      ],
    },
    {
      heading: 'Team Feeds',
      rows: isMember
        ? [row(Feed, 'All Team Feeds', getEnterpriseAllCategoryId()), ...folderRows(teamFolders)]
        : [],
    },
    {
      heading: 'Team Boards',
      rows: isMember
        ? [row(Board, 'All Team Boards', getEnterpriseAllTagId()), ...boardRows(teamBoards)]
        : [],
    },
    {
      heading: isMember ? 'Personal Feeds' : 'Feeds',
      rows: [
        ...(isMember ? [row(Feed, 'All Personal Feeds', getAllCategoryId())] : []),
        ...folderRows(folders),
      ],
    },
    {
      heading: isMember ? 'Personal Boards' : 'Boards',
      rows: [...(isMember ? [row(Board, 'All Personal Boards', getAllTagId())] : []), ...boardRows(boards)],
    },
  ]
}

/**
 * The part that folders and boards have in common, enough to make a row of either.
 */
interface Labelled {
  id: string
  label: string
}

/**
 * The first three scopes take their sources ready-made from the model, so they bypass row, which
 * can hold only one stream.
 */
function listGeneralScopes(): Row[] {
  return [
    [Feed, { label: 'All Feeds', sourceItems: getAllFeedsSources() }],
    [Board, { label: 'All Boards', sourceItems: getAllBoardsSources() }],
    [Annotated, { label: 'Annotated', sourceItems: [getAnnotatedSource()] }],
    row(History, 'Recently read', getRecentlyReadTagId()),
  ]
}

/**
 * Makes a scope with a single stream, whose source has the same label as the row. The '-' stands
 * in only when id is undefined, so a source has a string as its id in any case.
 */
function row(glyph: LucideIcon, label: string, id = '-'): Row {
  return [glyph, { label, sourceItems: [{ id, label, type: 'stream' }] }]
}
