/*
 * Draws rules in a sortable table with their name, folder, number of hidden articles and actions.
 * Two kinds of rule can arrive here, told apart by whether they have a `term`, and the kind
 * decides which buttons a row gets. Previewing and refining call the rule actions directly, while
 * options and removal go back to the parent, which owns the drawers.
 */
import { countUnits } from '../../../model/time/durations'
import { Delete, Filter, Icon } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { ButtonLink } from '../../../ui/kit/base/ButtonLink'
import { CreatedByLine } from '../../../ui/kit/table/CreatedByLine'
import { SortableTableColumn, TableColumn } from '../../../ui/kit/table/columns'
import { HoverActionsCell } from '../../../ui/kit/table/HoverActionsCell'
import { SortableTable } from '../../../ui/kit/table/SortableTable'
import { descendingFirstSortBehavior } from '../../../ui/kit/table/sorting'
import { TableCell } from '../../../ui/kit/table/TableCell'
import { TableTitle } from '../../../ui/kit/table/TableTitle'
import { TableTitleCell } from '../../../ui/kit/table/TableTitleCell'
import { type MuteRule, openPreview, refine } from '../../mute-filters/rule-actions'
import { MuteFilterRowActions } from './MuteFilterRowActions'

interface MuteFiltersTableProps {
  /**
   * Called only for rules with a `term`, whose removal is offered among those options.
   */
  onOptionsClick: (rule: MuteRule) => void
  /**
   * Called only for rules without a `term`, which have a remove button in place of the options.
   */
  onRemoveClick: (rule: MuteRule) => void
  /**
   * The table uses `id` as its unique key, so no two rules in one table may share it.
   */
  rules: readonly MuteRule[]
  /**
   * Names by the value found in `createdBy`. Where there is no entry, `CreatedByLine` gets an
   * undefined creator.
   */
  usernames: Readonly<Record<string, string | undefined>>
}

/** Mute filters as a table, where there is room for columns. */
export function MuteFiltersTable({ onOptionsClick, onRemoveClick, rules, usernames }: MuteFiltersTableProps) {
  // One rule with a `term` is enough for the plural header, because its row has two buttons. A
  // table with only older rules has a single button in each row and gets 'Action'.
  const areFilters = rules.some((rule) => 'term' in rule)
  // The table starts in ascending order of `label`. Sorting uses the properties of the rule and
  // not the text in the cell, so the added ' (Paused)' does not move a rule. 'Muted' sorts by the
  // number `numEntries`, not by its text, and puts the highest counts first.
  return (
    <SortableTable data={rules} margin="bottom" uniqueKey="id">
      <SortableTableColumn
        id="name"
        header="Name"
        minWidth={250}
        sortProperty="label"
        initialSortDirection="asc"
        cellRenderer={(rule: MuteRule) => {
          // As in the rows for small screens, undefined counts as running and only false as
          // paused.
          const isPaused = rule.active === false
          return (
            <TableTitleCell
              visual={<Icon glyph={Filter} color="secondary" tiny />}
              title={
                <TableTitle muted={isPaused} onClick={() => openPreview(rule)}>
                  {isPaused ? `${rule.label} (Paused)` : rule.label}
                </TableTitle>
              }
              metadata={<CreatedByLine creator={usernames[rule.createdBy ?? '']} timestamp={rule.created} />}
            />
          )
        }}
      />
      <SortableTableColumn
        id="folder"
        header="Folder"
        width={180}
        sortProperty="streamLabel"
        cellRenderer={({ streamLabel }: MuteRule) => <TableCell>{streamLabel}</TableCell>}
      />
      <SortableTableColumn
        id="muted"
        header="Muted"
        width={150}
        sortProperty="numEntries"
        sortBehavior={descendingFirstSortBehavior}
        cellRenderer={(rule: MuteRule) => (
          <TableCell>
            <ButtonLink onClick={() => openPreview(rule)}>
              {countUnits(rule.numEntries, 'article')}
            </ButtonLink>
          </TableCell>
        )}
      />
      <TableColumn
        id="actions"
        header={areFilters ? 'Actions' : 'Action'}
        width={128}
        cellRenderer={(rule: MuteRule) => (
          <HoverActionsCell justify="end">
            {'term' in rule ? (
              <MuteFilterRowActions
                onRefineClick={() => refine(rule)}
                onOptionsClick={() => onOptionsClick(rule)}
              />
            ) : (
              <Button
                importance="secondary"
                iconStart={<Icon glyph={Delete} color="secondary" tiny />}
                label="Remove"
                onClick={() => onRemoveClick(rule)}
              />
            )}
          </HoverActionsCell>
        )}
      />
    </SortableTable>
  )
}
