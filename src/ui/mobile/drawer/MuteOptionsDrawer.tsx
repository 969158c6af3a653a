import type { Filter } from '../../../model/library/filter'
import type { MuteFilter } from '../../../model/library/mute-filter'
import { formatShortDate } from '../../../model/time/dates'
import { countUnits } from '../../../model/time/durations'
import { Delete, Edit, Icon, Muted, Pause, Play } from '../../icons'
import { classNames } from '../../kit/base/class-names'
import { MobileMenuItem } from '../menu/MobileMenuItem'
import { Drawer } from './Drawer'
import './MuteOptionsDrawer.css'

interface MuteOptionsDrawerProps<Rule extends MuteFilter | Filter> {
  filter: Rule
  /** A saved search from before there were mute filters: it can only be looked at and removed. */
  isLegacy?: boolean
  /** By user id. */
  usernames?: Readonly<Record<string, string>>
  onClose: () => void
  // Each leaves the drawer open.
  onPauseClick?: (filter: Rule) => void
  onRefineClick?: (filter: Rule) => void
  onResumeClick?: (filter: Rule) => void
  onRemoveClick?: (filter: Rule) => void
  onViewArticlesClick?: (filter: Rule) => void
}

/** What can be done with a mute filter. */
export function MuteOptionsDrawer<Rule extends MuteFilter | Filter>({
  filter,
  isLegacy = false,
  usernames = {},
  onClose,
  onPauseClick,
  onRefineClick,
  onResumeClick,
  onRemoveClick,
  onViewArticlesClick,
}: MuteOptionsDrawerProps<Rule>) {
  const { active, label = '', numEntries } = filter
  return (
    <Drawer aria-label={label} onClose={onClose}>
      <div
        className={classNames('MuteOptionsDrawer__header', !active && 'MuteOptionsDrawer__header--is-muted')}
      >
        <div dir="auto" className="MuteOptionsDrawer__label">
          {label}
          {!active && ' (Paused)'}
        </div>
        <div className="MuteOptionsDrawer__sub">{describeOrigin(filter, usernames)}</div>
      </div>
      {!isLegacy && (
        <>
          <MobileMenuItem onClick={() => onRefineClick?.(filter)}>
            <Icon glyph={Edit} color="secondary" />
            Refine Mute Filter
          </MobileMenuItem>
          <MobileMenuItem onClick={() => (active ? onPauseClick : onResumeClick)?.(filter)}>
            <Icon glyph={active ? Pause : Play} color="secondary" />
            {active ? 'Pause' : 'Resume'}
          </MobileMenuItem>
        </>
      )}
      <MobileMenuItem onClick={() => onViewArticlesClick?.(filter)}>
        <Icon glyph={Muted} color="secondary" />
        View {countUnits(numEntries, 'muted article')}
      </MobileMenuItem>
      <MobileMenuItem danger onClick={() => onRemoveClick?.(filter)}>
        <Icon glyph={Delete} color="danger" />
        Remove
      </MobileMenuItem>
    </Drawer>
  )
}

/** "Created by Ada Fenwright on Mar 5, 2024", or what is known of it. */
function describeOrigin(
  { created, createdBy = '' }: Filter | MuteFilter,
  usernames: Readonly<Record<string, string>>,
) {
  const name = usernames[createdBy]
  if (!name && !created) return null
  return `Created${name ? ` by ${name}` : ''}${created ? ` on ${formatShortDate(created)}` : ''}`
}
