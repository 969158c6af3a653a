/*
 * Draws the header of one column: its label, a menu that opens from the label, and a handle for
 * resizing at the right edge. The props of the cell are gathered once and given either to a
 * draggable cell or to a plain `th`. Whether a menu is open is kept in `HeaderMenu`, and whether
 * the edge is being dragged in the cell; the width itself belongs to the caller, who hears of
 * changes through `onResize`.
 */
import { type CSSProperties, cloneElement, type ReactElement, type ReactNode, useState } from 'react'
import { Filter, Icon, Info } from '../../icons'
import { classNames } from '../base/class-names'
import { MockButton } from '../base/MockButton'
import { DragHandle } from '../display/DragHandle'
import { TruncationTooltip } from '../display/TruncationTooltip'
import { Menu } from '../menu/Menu'
import panelStyles from '../menu/panel.module.css'
import { Popover } from '../overlay/Popover'
import { Tooltip } from '../overlay/Tooltip'
import { LEAST_COLUMN_WIDTH } from './column-widths'
import type { TableColumnProps } from './columns'
import { DraggableHeaderCell } from './DraggableHeaderCell'
import { HeaderCellMenuContext } from './header-context'
import { MoveColumnOptions } from './MoveColumnOptions'
import styles from './TableHeaderCell.module.css'
import { tableRoles } from './table-roles'

/**
 * Applies only where the menu's element has no `minWidth` of its own.
 */
const LEAST_MENU_WIDTH = 180

export interface TableHeaderCellProps
  extends Pick<TableColumnProps<never>, 'headerInfo' | 'nonPrintable' | 'onHeaderMenuDismissedOutside'> {
  'aria-sort'?: 'ascending' | 'descending'
  /** What the header says. */
  children?: ReactNode
  className?: string
  columnId: string
  draggable?: boolean
  icon?: ReactNode
  menu?: TableColumnProps<never>['headerMenu']
  /** Told the new width while the edge of the column is dragged. */
  onResize?: (columnId: string, width: number) => void
  style?: CSSProperties
  width?: number
}

/**
 * A draggable header without a `menu` gets one with the options for moving the column. A header
 * that is neither draggable nor given a menu shows its label as plain text, with nothing to open.
 */
export function TableHeaderCell({
  children,
  className,
  columnId,
  draggable = false,
  headerInfo,
  icon,
  menu = draggable ? (
    <Menu>
      <MoveColumnOptions />
    </Menu>
  ) : undefined,
  nonPrintable = false,
  onHeaderMenuDismissedOutside,
  onResize,
  width = 0,
  ...attributes
}: TableHeaderCellProps) {
  const [isResized, setIsResized] = useState(false)
  const label = (
    <>
      <TruncationTooltip>{children}</TruncationTooltip>
      {headerInfo && (
        <Tooltip content={headerInfo}>
          <span className={styles.info}>
            <Icon glyph={Info} color="secondary" tiny />
          </span>
        </Tooltip>
      )}
      {icon}
    </>
  )
  // The handle exists only with `onResize`. The reported width never falls below
  // `LEAST_COLUMN_WIDTH`: a column of 120 pixels dragged by -50 would have 70, so 96 is reported.
  // `attributes` holds what isn't destructured above, such as `aria-sort` and `style`; `className`
  // comes after it and joins the caller's class with those of the cell.
  const cell = {
    ...tableRoles.columnHeader,
    ...attributes,
    className: classNames(styles.cell, nonPrintable && styles.nonPrintable, className),
    children: (
      <>
        {menu ? (
          <HeaderMenu
            columnId={columnId}
            label={label}
            menu={menu}
            onDismissedOutside={onHeaderMenuDismissedOutside}
          />
        ) : (
          <div className={styles.label}>{label}</div>
        )}
        {onResize && (
          <DragHandle
            side="right"
            showBorder
            isDragged={isResized}
            onIsDraggedChange={setIsResized}
            onDrag={(distance) => onResize(columnId, Math.max(width + distance, LEAST_COLUMN_WIDTH))}
          />
        )}
      </>
    ),
  }
  // Only the draggable cell is told the `columnId`, since a plain `th` has no such attribute.
  return draggable ? <DraggableHeaderCell {...cell} columnId={columnId} /> : <th {...cell} />
}

interface HeaderMenuProps {
  columnId: string
  label: ReactNode
  /**
   * Has to accept `minWidth`, because it is cloned with one.
   */
  menu: ReactElement<{ minWidth?: number | string }>
  onDismissedOutside?: () => void
}

/**
 * Holds the open state and shares `closeMenu` and `columnId` through the context. Whatever stands
 * inside the menu can thus close it and learn which column it acts on, without props of its own.
 */
function HeaderMenu({ columnId, label, menu, onDismissedOutside }: HeaderMenuProps) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <HeaderCellMenuContext value={{ closeMenu: () => setIsOpen(false), columnId }}>
      <Popover
        placement="bottom-start"
        className={panelStyles.panel}
        isOpen={isOpen}
        onOpenChange={setIsOpen}
        onDismissOutside={() => {
          // This is the one place that tells the column its menu was dismissed. Closing through
          // `closeMenu` only sets the state and doesn't come by here.
          onDismissedOutside?.()
          return true
        }}
        button={
          <MockButton importance="tertiary" className={classNames(styles.label, styles.menuButton)}>
            {label}
            <span className={styles.menuGlyph}>
              <Icon glyph={Filter} color="secondary" tiny />
            </span>
          </MockButton>
        }
      >
        {cloneElement(menu, { minWidth: menu.props.minWidth ?? LEAST_MENU_WIDTH })}
      </Popover>
    </HeaderCellMenuContext>
  )
}
