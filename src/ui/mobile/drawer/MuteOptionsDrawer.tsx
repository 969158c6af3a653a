/*
 * Shows a filter's name and origin above a column of actions. It keeps no state: a tap hands the
 * filter to the matching callback, and what is shown follows from the props. Since the rows don't
 * close the drawer, the caller does that through the ref, and then takes the drawer away in
 * `onClose`.
 */
import type { Ref } from 'react'
import type { Filter } from '../../../model/library/filter'
import type { MuteFilter } from '../../../model/library/mute-filter'
import { countUnits } from '../../../model/time/durations'
import { Delete, Edit, Icon, Muted, Pause, Play } from '../../icons'
import { classNames } from '../../kit/base/class-names'
import { CreatedByLine } from '../../kit/table/CreatedByLine'
import { MobileMenuItem } from '../menu/MobileMenuItem'
import { Drawer, type DrawerHandle } from './Drawer'
import './MuteOptionsDrawer.css'

/**
 * Generic so that the callbacks get back the very type that was passed in as `filter`.
 */
interface MuteOptionsDrawerProps<Rule extends MuteFilter | Filter> {
  filter: Rule
  /** A saved search from before there were mute filters: it can only be looked at and removed. */
  isLegacy?: boolean
  /** By user id. */
  usernames?: Readonly<Record<string, string | undefined>>
  onClose: () => void
  /**
   * Passed on to the `Drawer`; its `close` sends the drawer off, for instance after a row was
   * tapped.
   */
  ref?: Ref<DrawerHandle>
  // Each leaves the drawer open.
  onPauseClick?: (filter: Rule) => void
  onRefineClick?: (filter: Rule) => void
  /**
   * Takes the place of `onPauseClick` while the filter is paused; the two share one row. A row
   * whose callback is left out is still shown, and a tap on it does nothing.
   */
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
  ref,
}: MuteOptionsDrawerProps<Rule>) {
  // Without a creator the lookup uses the empty id. With no entry for that, the line gets no name,
  // just as for an id that `usernames` doesn't know.
  const { active, created, createdBy = '', label = '', numEntries } = filter
  // Compares with `false` on purpose: a filter whose `active` is undefined counts as running and
  // is offered 'Pause', not 'Resume'.
  const isPaused = active === false
  return (
    <Drawer ref={ref} aria-label={label} onClose={onClose}>
      <div
        className={classNames('MuteOptionsDrawer__header', isPaused && 'MuteOptionsDrawer__header--is-muted')}
      >
        <div dir="auto" className="MuteOptionsDrawer__label">
          {label}
          {isPaused && ' (Paused)'}
        </div>
        <div className="MuteOptionsDrawer__sub">
          <CreatedByLine creator={usernames[createdBy]} timestamp={created} />
        </div>
      </div>
      {!isLegacy && (
        <>
          <MobileMenuItem onClick={() => onRefineClick?.(filter)}>
            <Icon glyph={Edit} color="secondary" />
            Refine Mute Filter
          </MobileMenuItem>
          <MobileMenuItem onClick={() => (isPaused ? onResumeClick : onPauseClick)?.(filter)}>
            <Icon glyph={isPaused ? Play : Pause} color="secondary" />
            {isPaused ? 'Resume' : 'Pause'}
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
