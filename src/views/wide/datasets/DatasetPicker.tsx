/*
 * Shows a searchable menu of datasets and turns a choice on a row into a label for the article.
 * The service supplies all datasets and those that hold the article, and a further query finds
 * entities for the typed text. groupDatasets arranges them by the examples as they first arrived,
 * while the marks on the rows follow the latest ones. A choice creates the dataset if the row has
 * none, then labels the article; notices from the service make the lists load again.
 */
import { type ReactNode, useState } from 'react'
import type { TopicDatasets } from '../../../ai/services/topic-datasets'
import { useAsked, useObserver } from '../../../core/base/service-hooks'
import { CurationLabel } from '../../../model/ai/curation-label'
import type { JSONEntry } from '../../../model/entry/entry'
import { ButtonLink } from '../../../ui/kit/base/ButtonLink'
import { useDebouncedValue } from '../../../ui/kit/base/use-debounced-value'
import { InputMenu } from '../../../ui/kit/menu/InputMenu'
import { MenuGroupLabel } from '../../../ui/kit/menu/MenuGroupLabel'
import { useBusyRows } from '../../library/shared/use-busy-rows'
import { AddRemoveMenuItem } from './AddRemoveMenuItem'
import { type DatasetRow, groupDatasets } from './group-datasets'

interface DatasetPickerProps {
  entry: JSONEntry
  service: TopicDatasets
}

/**
 * How long the typed text must rest before entities are looked up. The rows themselves are
 * filtered by the live text, without this delay.
 */
const TYPING_REST = 200

/** Lists the topics for which an article can be an example or a counterexample. */
export function DatasetPicker({ entry, service }: DatasetPickerProps) {
  const [text, setText] = useState('')
  const { busyIds, change } = useBusyRows()
  const datasets = useAsked(() => service.askListTopicDatasets(false), {}, '')
  const examples = useAsked(() => service.askEntryDatasetIds(entry.id), {}, entry.id)
  useObserver(service, {
    onEntryDatasetsChanged: examples.askAgain,
    onMLTopicDatasetsChanged: datasets.askAgain,
  })
  const rested = useDebouncedValue(text.trim(), TYPING_REST)
  const { answer: found = [] } = useAsked(
    async () => (rested ? (await corvane.service('ixo').askAutocompleteParts(rested)).entities : []),
    {},
    rested,
  )

  // The order of the rows does not change while the picker is open, only their marks do.
  const [lastDatasetId] = useState(() => service.getLastDatasetId())
  const [examplesAtFirst, setExamplesAtFirst] = useState(examples.answer)
  // React allows a component to set its own state while rendering if a condition ends it: once the
  // first answer is kept, this test is false. An effect would first paint the rows grouped without
  // examples.
  if (!examplesAtFirst && examples.answer) setExamplesAtFirst(examples.answer)

  // Built from the latest examples, unlike the groups, so a mark can change while its row stays in
  // place.
  const labels = new Map(examples.answer?.map(({ datasetId, label }) => [datasetId, label]))
  const { labelled, last, missing, others, suggested } = groupDatasets({
    datasets: datasets.answer ?? [],
    entry,
    examples: examplesAtFirst ?? [],
    found,
    lastDatasetId,
    text,
  })
  const isEmpty = [labelled, last, missing, others, suggested].every((rows) => rows.length === 0)
  // Either list failing is enough to replace the rows with the reload hint. The entity lookup is
  // not considered here.
  const error = datasets.error ?? examples.error

  async function askCurate(row: DatasetRow, label: CurationLabel) {
    // Labelling needs an id, so a suggested row gets its dataset first. If that fails, the error
    // ends the choice before any label is sent.
    const topicDatasetId = row.id ?? (await askCreate(row))
    // The same choice again undoes it: POSITIVE on a row marked POSITIVE sends UNLABELED, while
    // NEGATIVE would replace it.
    const curationLabel = labels.get(topicDatasetId) === label ? CurationLabel.unlabeled : label
    await service.askCurateEntry({ topicDatasetId, entryId: entry.id, curationLabel })
  }

  async function askCreate({ name, resourceIds }: DatasetRow) {
    const created = await service.askCreateTopicDataset({ name: name + getKind(resourceIds), resourceIds })
    if (!created?.id) throw new Error('The dataset was not created')
    return created.id
  }

  // Used for every group. The click handler drops a choice while an earlier one on the same row is
  // still running, since a row without an id would otherwise create its dataset twice.
  const draw = (rows: DatasetRow[], predictedCurationLabel?: CurationLabel) =>
    rows.map((row) => (
      <AddRemoveMenuItem
        key={getKey(row)}
        createDataset={!row.id}
        curationLabel={labels.get(row.id ?? '')}
        highlightedText={text.trim()}
        label={row.label}
        loading={busyIds.includes(getKey(row))}
        onClick={(label) =>
          busyIds.includes(getKey(row)) || void change(getKey(row), () => askCurate(row, label))
        }
        predictedCurationLabel={predictedCurationLabel}
      />
    ))

  // An empty group gives false, which takes its heading away too.
  const drawGroup = (name: string, rows: ReactNode[]) =>
    rows.length > 0 && [<MenuGroupLabel key={name}>{name}</MenuGroupLabel>, ...rows]

  function reload() {
    datasets.askAgain()
    examples.askAgain()
  }

  return (
    <InputMenu
      role="menu"
      placeholder="Find dataset"
      value={text}
      onChange={setText}
      loading={!error && !(datasets.answer && examples.answer)}
      hint={
        error ? (
          <>
            The datasets did not load. <ButtonLink onClick={reload}>Reload</ButtonLink>
          </>
        ) : (
          isEmpty && 'No datasets found.'
        )
      }
      menuItems={
        !error &&
        !isEmpty && [
          drawGroup('Last annotated dataset', draw(last)),
          drawGroup('Entry datasets', draw(labelled)),
          drawGroup('Tandro AI Suggestions', draw([...suggested, ...missing], CurationLabel.positive)),
          <MenuGroupLabel key="others">Datasets</MenuGroupLabel>,
          draw(others),
        ]
      }
    />
  )
}

/**
 * A suggested row is known by its joined resource ids until it has a dataset id. The same key
 * marks the row as busy, so drawing and the busy check must both get it here.
 */
function getKey({ id, resourceIds }: DatasetRow) {
  return id ?? resourceIds.join()
}

/** Distinguishes datasets that have the same name. */
function getKind(resourceIds: string[]) {
  // The first sign in this order that occurs in one of the ids wins: nlp/f/entity/gz:org:kelp
  // gives " (org)". Ids with none of the signs add nothing to the name.
  const kinds = { 'gz:ta:': ' (actor)', 'gz:mal:': ' (malware)', 'gz:org:': ' (org)' }
  const kind = Object.entries(kinds).find(([sign]) => resourceIds.some((id) => id.includes(sign)))
  return kind?.[1] ?? ''
}
