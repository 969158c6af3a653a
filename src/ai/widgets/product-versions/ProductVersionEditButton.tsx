/*
 * Puts the version picker into a popover behind a small edit button. The popover's open state
 * lives here, because both the popover and the picker's two outcomes change it. Cancel only
 * closes, while a selection closes and then reports a changed copy of the part.
 */
import { useState } from 'react'
import type { LayerPart } from '../../../model/ai/layer'
import { Edit, Icon } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { Popover } from '../../../ui/kit/overlay/Popover'
import { ProductVersionPicker } from './ProductVersionPicker'

interface ProductVersionEditButtonProps {
  /** Called with the part and its new versions. */
  onEditPart: (part: LayerPart) => void
  part: LayerPart
}

export function ProductVersionEditButton({ onEditPart, part }: ProductVersionEditButtonProps) {
  const [isOpen, setIsOpen] = useState(false)
  const { id, vulnerabilityFilter } = part
  return (
    <Popover
      caret
      isOpen={isOpen}
      role="dialog"
      onOpenChange={setIsOpen}
      button={
        <Button
          aria-label="Edit version"
          iconStart={<Icon glyph={Edit} color="tertiary" tiny />}
          importance="tertiary"
          size="small"
        />
      }
    >
      <ProductVersionPicker
        versionDetails={vulnerabilityFilter?.value}
        onCancelClick={() => setIsOpen(false)}
        onSelect={(versions) => {
          setIsOpen(false)
          // The part is copied, not changed, so its label, type and other fields stay. The old
          // `value` is replaced as a whole, since merging could leave a former range beside a new
          // exact version. `product` is set last, from the part's `id`.
          onEditPart({
            ...part,
            vulnerabilityFilter: { ...vulnerabilityFilter, value: { ...versions, product: id } },
          })
        }}
      />
    </Popover>
  )
}
