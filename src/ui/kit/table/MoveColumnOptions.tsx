/*
 * Offers one step to the left or right in a column's menu, and reports the resulting order through
 * the context that `ColumnReorder` fills.
 */
import { arrayMove } from '@dnd-kit/sortable'
import { useContext } from 'react'
import { Icon, Left, Right } from '../../icons'
import { MenuOption } from '../menu/MenuOption'
import { ColumnReorderContext, HeaderCellMenuContext } from './header-context'

/** Moves the column whose menu they stand in, where there is a place beside it. */
export function MoveColumnOptions() {
  const { closeMenu, columnId } = useContext(HeaderCellMenuContext)
  const { columnOrder, onColumnOrderChange, pinnedIndex } = useContext(ColumnReorderContext)
  const index = columnOrder.indexOf(columnId)

  // For the order a, b, c and the menu of b, a distance of -1 gives b, a, c. The index comes from
  // the last render, so the menu closes after one step.
  function move(distance: number) {
    onColumnOrderChange(arrayMove([...columnOrder], index, index + distance), columnId)
    closeMenu()
  }

  // Nothing moves left into the pinned columns: with `pinnedIndex` 0, the column at 1 has no such
  // option, but the one at 2 has. With -1 nothing is pinned, and only the first column lacks it.
  return (
    <>
      {index > pinnedIndex + 1 && (
        <MenuOption small onClick={() => move(-1)}>
          <Icon glyph={Left} color="secondary" />
          Move left
        </MenuOption>
      )}
      {index < columnOrder.length - 1 && (
        <MenuOption small onClick={() => move(1)}>
          <Icon glyph={Right} color="secondary" />
          Move right
        </MenuOption>
      )}
    </>
  )
}
