import { useState } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { Dataset, Icon } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { Popover } from '../../../ui/kit/overlay/Popover'
import { findWideService } from '../services'
import { DatasetPicker } from './DatasetPicker'

/** Files an article as an example for a topic of the AI. */
export function AddToDatasetButton({ entry }: { entry: JSONEntry }) {
  const [isOpen, setIsOpen] = useState(false)
  const service = findWideService('mltopicdatasets')
  if (!service || !corvane.service('preferences').hasCustomization('TOPIC_MODELER')) return null
  return (
    <Popover
      caret
      placement="bottom-end"
      role="dialog"
      tooltipContent="Add to Dataset"
      isOpen={isOpen}
      onOpenChange={setIsOpen}
      button={
        <Button
          importance="tertiary"
          size="small"
          aria-label="Add to Dataset"
          iconStart={<Icon glyph={Dataset} color="secondary" />}
        />
      }
    >
      <DatasetPicker entry={entry} service={service} />
    </Popover>
  )
}
