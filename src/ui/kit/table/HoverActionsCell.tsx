import { Children, cloneElement, isValidElement, type ReactNode } from 'react'
import type { ButtonLookProps } from '../base/BaseButton'
import { ButtonRow } from '../base/ButtonRow'
import type { FlexProps } from '../base/Flex'
import styles from './HoverActionsCell.module.css'
import { TableCell, type TableCellProps } from './TableCell'

interface HoverActionsCellProps extends TableCellProps {
  /** Buttons. */
  children?: ReactNode
  justify?: FlexProps['justify']
  /** `hover` shows them to a mouse only while it is over the row. */
  visible?: 'always' | 'hover'
}

/** What can be done with the thing of a row. */
export function HoverActionsCell({
  children,
  justify = 'start',
  visible = 'always',
  ...props
}: HoverActionsCellProps) {
  return (
    <TableCell {...props}>
      <ButtonRow justify={justify} className={visible === 'hover' ? styles.hover : undefined}>
        {Children.toArray(children)
          .filter(isValidElement<ButtonLookProps>)
          .map((button) => cloneElement(button, { size: 'small' }))}
      </ButtonRow>
    </TableCell>
  )
}
