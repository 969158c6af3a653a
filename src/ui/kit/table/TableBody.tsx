/*
 * Fills the body of the table with one of three things: skeleton rows, the rows of data, or a
 * single wide cell with the empty label. `loading` is tested first, so it hides data that is
 * already there. The row with the button for more stands outside that choice and appears whenever
 * `onLoadMore` is given, even below skeletons or the empty label. `columns` serves twice: it goes
 * on to `TableRows` with the other props, and it tells the skeletons and the wide cells how many
 * columns to cover.
 */
import { Down, Icon } from '../../icons'
import { MockButton } from '../base/MockButton'
import { Text } from '../base/Text'
import { VisuallyHidden } from '../base/VisuallyHidden'
import { InheritText } from '../display/InheritText'
import { SkeletonText } from '../display/SkeletonText'
import type { PlacedColumn } from './placed-column'
import styles from './TableBody.module.css'
import { TableCell } from './TableCell'
import { TableRow } from './TableRow'
import { TableRows, type TableRowsProps } from './TableRows'
import { tableRoles } from './table-roles'

/**
 * `data` is taken out of the inherited props and declared again as optional, because here missing
 * rows count as an empty list.
 */
export interface TableBodyProps<Row> extends Omit<TableRowsProps<Row>, 'data'> {
  data?: readonly Row[]
  emptyLabel?: string
  /** Shows rows without content instead of the data. */
  loading?: boolean
  loadingRowCount?: number
  /** Shows some of them below the data. */
  loadingMore?: boolean
  /** Adds a button for more rows. */
  onLoadMore?: () => void
}

export function TableBody<Row extends object>({
  data = [],
  emptyLabel = 'This table is empty',
  loading = false,
  loadingRowCount = 6,
  loadingMore = false,
  onLoadMore,
  ...props
}: TableBodyProps<Row>) {
  // Read from `props` instead of being destructured above, so that `columns` is still part of the
  // spread that `TableRows` receives.
  const { columns } = props
  // While more rows load, a collapsed row carries the `status` text for screen readers, and three
  // skeleton rows follow the data. The button stays where it is but loses its `onClick`, so a
  // second press can't ask for more rows meanwhile. `|| undefined` leaves `aria-disabled` out
  // altogether when nothing is loading.
  return (
    <tbody {...tableRoles.rowGroup}>
      {loading ? (
        <TableLoadingRows columns={columns} count={loadingRowCount} />
      ) : data.length > 0 ? (
        <>
          <TableRows {...props} data={data} />
          {loadingMore && (
            <>
              <TableRow className={styles.status}>
                <TableCell colSpan={columns.length} isHidden>
                  <VisuallyHidden excludeFromLayout>
                    <span role="status">Loading more results</span>
                  </VisuallyHidden>
                </TableCell>
              </TableRow>
              <TableLoadingRows columns={columns} count={3} />
            </>
          )}
        </>
      ) : (
        <TableRow>
          <TableCell colSpan={columns.length} className={styles.empty}>
            <Text size="03" align="center" className={styles.emptyLabel}>
              {emptyLabel}
            </Text>
          </TableCell>
        </TableRow>
      )}
      {onLoadMore && (
        <TableRow>
          <TableCell colSpan={columns.length} className={styles.wide}>
            <MockButton
              importance="tertiary"
              className={styles.loadMore}
              aria-disabled={loadingMore || undefined}
              onClick={loadingMore ? undefined : onLoadMore}
            >
              <Icon glyph={Down} color="secondary" />
              <InheritText tagName="span">Load more</InheritText>
            </MockButton>
          </TableCell>
        </TableRow>
      )}
    </tbody>
  )
}

function TableLoadingRows({ columns, count }: { columns: readonly PlacedColumn[]; count: number }) {
  // The placed width is written after the column's own `style`, so it wins if both name a width.
  // It is 0 until the table has been measured.
  return Array.from({ length: count }, (_, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: rows without a life of their own
    <TableRow key={index} aria-hidden>
      {columns.map(({ column: { id, style }, width = 0 }) => (
        <TableCell key={id} style={{ ...style, width }}>
          <SkeletonText lines={['100%']} loading />
        </TableCell>
      ))}
    </TableRow>
  ))
}
