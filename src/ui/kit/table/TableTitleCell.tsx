/*
 * Builds a row header from a title, with a link, a description and metadata below it in one
 * column. If there is a `visual`, it stands to the left of that column; otherwise the column is
 * the whole content. The remaining props go on to `TableCell`, which lets the style and print
 * setting that `TableRows` puts on each cell take effect.
 */
import { cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react'
import { classNames } from '../base/class-names'
import { Flex } from '../base/Flex'
import { InheritText } from '../display/InheritText'
import { TableCell, type TableCellProps } from './TableCell'
import { TableTitle } from './TableTitle'
import styles from './TableTitleCell.module.css'

interface TableTitleCellProps extends Omit<TableCellProps, 'children' | 'isRowHeader'> {
  description?: ReactNode
  link?: ReactNode
  metadata?: ReactNode
  /** A text, or a `TableTitle`. */
  title?: string | ReactElement<{ verticalAlign?: TableCellProps['verticalAlign'] }>
  /** Stands before all of it. */
  visual?: ReactNode
}

/** Names a row, and says more about it. */
export function TableTitleCell({
  className,
  description,
  link,
  metadata,
  title,
  verticalAlign = 'top',
  visual,
  ...props
}: TableTitleCellProps) {
  // A title that isn't an element, even a missing one, is wrapped in a `TableTitle`. Either way it
  // is then cloned with the cell's `verticalAlign`, which replaces its own, so that its open
  // button lines up with the cell.
  const column = (
    <Flex direction="column" align="start" fullWidth className={styles.column}>
      {cloneElement(isValidElement(title) ? title : <TableTitle>{title}</TableTitle>, { verticalAlign })}
      {link}
      {description && (
        <InheritText tagName="div" maxLines={3}>
          {description}
        </InheritText>
      )}
      {metadata}
    </Flex>
  )
  return (
    <TableCell
      {...props}
      isRowHeader
      verticalAlign={verticalAlign}
      className={classNames(styles.cell, className)}
    >
      {visual ? (
        <Flex align="start" gap={300}>
          {visual}
          {column}
        </Flex>
      ) : (
        column
      )}
    </TableCell>
  )
}
