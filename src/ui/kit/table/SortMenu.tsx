/*
 * Shows the two sort directions as a radio group in a submenu, and passes the choice on to the
 * `onSort` of the table around it. What is selected comes from the context, so the menu holds no
 * state of its own.
 */
import { useContext } from 'react'
import { Down, Sort, Up } from '../../icons'
import { MenuRadioGroup, RadioMenuItem } from '../menu/MenuRadioGroup'
import { SubMenu } from '../menu/SubMenu'
import { HeaderCellMenuContext, TableSortContext } from './header-context'
import { SortDirection } from './sorting'

const labels = { [SortDirection.asc]: 'Ascending', [SortDirection.desc]: 'Descending' } as const

/** Sorts the table by the column whose menu it stands in. */
export function SortMenu() {
  const { closeMenu, columnId } = useContext(HeaderCellMenuContext)
  const { onSort, selectedColumnId, sortDirection } = useContext(TableSortContext)
  // The context knows one sorted column for the whole table. In the menu of any other column this
  // is undefined, so neither direction is selected and no hint is shown.
  const current = selectedColumnId === columnId ? sortDirection : undefined
  return (
    <SubMenu small icon={Sort} label="Sort" hint={current && labels[current]}>
      <MenuRadioGroup
        aria-label="Sort direction"
        name="sortDirection"
        selectedValue={current}
        onChange={(direction: SortDirection) => {
          onSort(columnId, direction)
          closeMenu()
        }}
      >
        <RadioMenuItem small value={SortDirection.asc} iconComponent={Up}>
          {labels.asc}
        </RadioMenuItem>
        <RadioMenuItem small value={SortDirection.desc} iconComponent={Down}>
          {labels.desc}
        </RadioMenuItem>
      </MenuRadioGroup>
    </SubMenu>
  )
}
