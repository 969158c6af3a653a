/*
 * Draws a share bar button that opens the dataset picker for the article in a popover. It keeps
 * only whether the popover is open and hands the service on to the picker.
 */
import { useState } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { Dataset } from '../../../ui/icons'
import { Popover } from '../../../ui/kit/overlay/Popover'
import { findWideService } from '../services'
import { ShareBarButton } from '../toolbar/ShareBarButton'
import { DatasetPicker } from './DatasetPicker'

/** Adds an article to the examples from which the AI learns a topic. */
export function AddToDatasetButton({ entry }: { entry: JSONEntry }) {
  const [isOpen, setIsOpen] = useState(false)
  const service = findWideService('mltopicdatasets')
  // Both the service and the customization are required. This return has to stay below useState,
  // because hooks must run in the same order on every render.
  if (!service || !corvane.service('preferences').hasCustomization('TOPIC_MODELER')) return null
  return (
    <Popover
      caret
      placement="bottom-end"
      role="dialog"
      tooltipContent="Add to Dataset"
      isOpen={isOpen}
      onOpenChange={setIsOpen}
      button={<ShareBarButton glyph={Dataset} label="Add to Dataset" />}
    >
      <DatasetPicker entry={entry} service={service} />
    </Popover>
  )
}
