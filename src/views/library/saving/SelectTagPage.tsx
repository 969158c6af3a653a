/*
 * Lets the user pick a board from team boards, personal ones or both, and hands the result to
 * onTagSelect. One request loads three lists, and the two flags isTeam and showAllBoards decide
 * which of them are drawn. Picking a row doesn't leave the page; that is up to the opener.
 */
import { useAsked } from '../../../core/base/service-hooks'
import type { Tag } from '../../../model/library/tag'
import type { PageProps } from '../../../navigation/page-manager'
import { Board } from '../../../ui/icons'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { MobilePageMessage } from '../../../ui/mobile/page/MobilePageMessage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { PickRow } from '../shared/PickRow'
import { RowsHeading } from '../shared/RowsHeading'

export interface SelectTagProps {
  headerText?: string
  /**
   * Picks team boards instead of personal ones. It makes no difference to the sections when
   * showAllBoards is set.
   */
  isTeam?: boolean
  /**
   * Called with null for "None", and with nothing when the user leaves without a choice. The page's opener closes it,
   * in each of these cases.
   */
  onTagSelect?: (tag?: Tag | null) => void
  showAllBoards?: boolean
  showNoneOption?: boolean
}

export function SelectTagPage({
  headerText = 'Select Board',
  isTeam = false,
  onTagSelect,
  pageManager,
  showAllBoards = false,
  showNoneOption = false,
}: PageProps & SelectTagProps) {
  // The three lists are asked for together, whichever will be shown. If one request fails,
  // Promise.all rejects, and no list is shown at all.
  const asked = useAsked(
    () => {
      const team = corvane.service('enterprisetags')
      return Promise.all([
        team.askListSubscribedTags(),
        corvane.service('personaltags').askListTags({ excludeGlobal: isTeam || showAllBoards }),
        team.askListNonSubscribedTags(),
      ])
    },
    {},
    '',
  )
  const lists = asked.answer
  // The empty defaults let the code below run before the answer is there; `lists` itself still
  // tells loading from empty.
  const [followed = [], personal = [], others = []] = lists ?? []
  const showTeam = showAllBoards || isTeam
  const showPersonal = showAllBoards || !isTeam

  // Serves only to see whether there is any board. The sections below are drawn from the separate
  // lists, with personal boards between the two kinds of team boards.
  const shown = [...(showTeam ? [...followed, ...others] : []), ...(showPersonal ? personal : [])]
  // "None" counts as a choice, but only after loading. With three empty lists and showNoneOption,
  // the page shows that row and not the message about missing boards.
  const hasChoice = shown.length > 0 || (lists !== undefined && showNoneOption)

  return (
    <MobilePage
      isPadded={!hasChoice}
      pageManager={pageManager}
      title={headerText}
      onClose={async () => onTagSelect?.()}
    >
      {!lists && <PageLoading asked={asked} />}
      {lists && !hasChoice && <MobilePageMessage>There are no boards yet.</MobilePageMessage>}
      {lists && showNoneOption && <PickRow label="None" onClick={() => onTagSelect?.(null)} />}
      {showTeam && <Boards heading="Team Boards" boards={followed} onSelect={onTagSelect} />}
      {showPersonal && <Boards heading="Your Boards" boards={personal} onSelect={onTagSelect} />}
      {showTeam && <Boards heading="Team Boards you do not follow" boards={others} onSelect={onTagSelect} />}
    </MobilePage>
  )
}

interface BoardsProps {
  boards: Tag[]
  heading: string
  onSelect: SelectTagProps['onTagSelect']
}

/**
 * Draws nothing for an empty list, so no heading stands alone, neither while loading nor later.
 */
function Boards({ boards, heading, onSelect }: BoardsProps) {
  if (boards.length === 0) return null
  return (
    <>
      <RowsHeading>{heading}</RowsHeading>
      {boards.map((board) => (
        <PickRow
          key={board.id}
          color="tertiary"
          glyph={Board}
          label={board.label}
          onClick={() => onSelect?.(board)}
        />
      ))}
    </>
  )
}
