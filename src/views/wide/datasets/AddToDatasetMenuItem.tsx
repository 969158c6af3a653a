import { useAsked } from '../../../core/base/service-hooks'
import { CurationLabel } from '../../../model/ai/curation-label'
import { findWideService } from '../services'
import { AddRemoveMenuItem, type RowProps } from './AddRemoveMenuItem'

interface AddToDatasetMenuItemProps extends RowProps {
  entityId: string
  entityLabel: string
  entryId: string
  /** Called after a choice. The menu recognises its rows by a prop of this name. */
  onClick: () => void
}

/** Lets our staff tell the AI whether an article is really about an entity that it names. */
export function AddToDatasetMenuItem({
  entityId,
  entityLabel,
  entryId,
  onClick,
  ...row
}: AddToDatasetMenuItemProps) {
  const service = findWideService('mltopicdatasets')
  const { answer = [], isAsking } = useAsked(
    async () => (await service?.askEntryDatasetIds(entryId)) ?? [],
    {},
    entryId,
  )
  if (!service) return null

  const label = answer.find(({ resourceIds }) => resourceIds?.includes(entityId))?.label

  async function askSend(chosen: CurationLabel) {
    onClick()
    const toast = corvane.service('toast')
    try {
      const example = { entryId, label: chosen, resourceId: entityId, resourceLabel: entityLabel }
      await service?.askAddEntryToResourceDataset(example)
      toast.showMessage(`Entry added to dataset: ${chosen}`)
    } catch (error) {
      toast.showError(error)
    }
  }

  return (
    <AddRemoveMenuItem
      {...row}
      label="Add to dataset"
      createDataset={!label || label === CurationLabel.unlabeled}
      curationLabel={label}
      loading={isAsking}
      onClick={(chosen) => void askSend(chosen)}
    />
  )
}
