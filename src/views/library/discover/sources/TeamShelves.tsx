/*
 * Shows the team's boards and folders on the topic page, each kind under a heading with a button
 * that leads to the full list. TeamShelves cuts the lists and picks the card for the display,
 * Shelves supplies heading and grid, and the tablet cards and the "View all" buttons navigate
 * through the shared open function. The lists must arrive sorted, since nothing is sorted here.
 */
import type { LucideIcon } from 'lucide-react'
import type { ReactNode } from 'react'
import { pageRoute } from '../../../../model/address/page-route'
import { Board, Folder, Icon } from '../../../../ui/icons'
import { Button } from '../../../../ui/kit/base/Button'
import { Grid } from '../../../../ui/kit/display/Grid'
import { MobileTeamBoardCard } from '../../../../ui/mobile/cards/MobileTeamBoardCard'
import { MobileTeamCollectionCard } from '../../../../ui/mobile/cards/MobileTeamCollectionCard'
import { SimpleMobileCard } from '../../../../ui/mobile/cards/SimpleMobileCard'
import { RowsHeading } from '../../shared/RowsHeading'
import type { useTopicBrowser } from './use-topic-browser'

/**
 * Everything the hook returns except the topics, which the parent draws itself.
 */
interface TeamShelvesProps extends Omit<ReturnType<typeof useTopicBrowser>, 'topics'> {
  isTablet: boolean
}

/** The boards and folders of the team that have the most followers. */
export function TeamShelves({ isTablet, teamBoards = [], teamCollections = [] }: TeamShelvesProps) {
  // Six cards fill two rows of the three columns on a tablet. Elsewhere there is one column, so
  // seven entries leave no gap.
  const shown = isTablet ? 6 : 7
  // Keeps the most followed boards, because useTopicBrowser has already sorted them by number of
  // users. While the team's answer is missing, the default empty list makes the whole shelf
  // disappear, heading included.
  const boards = teamBoards.slice(0, shown)
  const folders = teamCollections.slice(0, shown)
  return (
    <>
      {boards.length > 0 && (
        <Shelves name="Team Boards" pageForAll="discoverBoards" isTablet={isTablet}>
          {boards.map((board) =>
            isTablet ? (
              <TabletCard key={board.id} {...board} glyph={Board} page="board/content" />
            ) : (
              <MobileTeamBoardCard key={board.id} board={board} />
            ),
          )}
        </Shelves>
      )}
      {folders.length > 0 && (
        <Shelves name="Team Feeds" pageForAll="discoverCollections" isTablet={isTablet}>
          {folders.map((folder) =>
            isTablet ? (
              <TabletCard key={folder.id} {...folder} glyph={Folder} page="collection/content" />
            ) : (
              <MobileTeamCollectionCard key={folder.id} collection={folder} />
            ),
          )}
        </Shelves>
      )}
    </>
  )
}

interface ShelvesProps {
  children: ReactNode
  isTablet: boolean
  name: string
  /** The route of the page that lists all of them. */
  pageForAll: string
}

/**
 * The name serves both as heading and in the button's label: "Team Boards" becomes "View all Team
 * Boards", which tells the two otherwise equal buttons apart for a screen reader.
 */
function Shelves({ children, isTablet, name, pageForAll }: ShelvesProps) {
  return (
    <>
      <RowsHeading>
        {name}
        <Button
          importance="tertiary"
          size="small"
          className="MobileDiscoverTopics__view-all"
          aria-label={`View all ${name}`}
          onClick={() => open(pageForAll)}
        >
          View all
        </Button>
      </RowsHeading>
      <Grid
        className="MobileDiscoverTopics__team-entities"
        columns={{ xs: isTablet ? '3' : '1' }}
        gap={{ xs: isTablet ? 'm' : 'none' }}
      >
        {children}
      </Grid>
    </>
  )
}

interface TabletCardProps {
  id: string
  glyph: LucideIcon
  label?: string
  page: string
}

/**
 * Serves boards and folders alike; they differ only in glyph and page. The route is built from
 * page and id, and a missing label becomes an empty text.
 */
function TabletCard({ id, glyph, label = '', page }: TabletCardProps) {
  return (
    <SimpleMobileCard
      className="MobileDiscoverTopics__team-entity"
      icon={<Icon glyph={glyph} color="tertiary" />}
      label={label}
      onClick={() => open(pageRoute(page, id))}
    />
  )
}

/**
 * Hides the browser's global open within this module, so a call to open here takes an app route,
 * not a web address.
 */
function open(route: string) {
  void corvane.service('tabsManager').askOpenNewPage(route)
}
