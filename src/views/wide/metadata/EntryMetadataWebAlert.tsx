/*
 * Draws a chip for the alert that matches the article best, with a popover that explains it and
 * leads on to a sheet for refining it.
 */
import type { JSONEntry } from '../../../model/entry/entry'
import { looks } from '../../article/metadata/chip-looks'
import { openSheet } from '../open-sheet'
import { ExplainedChip } from './ExplainedChip'
import { WebAlertExplanation } from './WebAlertExplanation'

/** The AI feed that has found the article, and what it looks for. */
export function EntryMetadataWebAlert({ entry }: { entry: JSONEntry }) {
  const webAlert = entry.getMostRelevantAlert()
  const label = entry.getWebAlertLabel()
  if (!webAlert || !label) return null
  return (
    <ExplainedChip
      {...looks.aiFeed}
      label={label}
      explain={(close) => (
        <WebAlertExplanation
          entry={entry}
          webAlert={webAlert}
          onRefineClick={(id) => {
            // The popover goes before the sheet opens. An alert without a title lends the sheet
            // the label of the chip.
            close()
            openSheet('refineWebAlert', { id, title: webAlert.title ?? label })
          }}
        />
      )}
    />
  )
}
