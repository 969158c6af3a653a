/*
 * Shows the button that edits a product version and the picker for its versions. The button reads
 * a part from state and gives an edited one back through the setter, which replaces the whole
 * part, and its filter is then printed as JSON.
 */
import { useState } from 'react'
import { ProductVersionEditButton } from '../../../../src/ai/widgets/product-versions/ProductVersionEditButton'
import { ProductVersionPicker } from '../../../../src/ai/widgets/product-versions/ProductVersionPicker'
import type { LayerPart } from '../../../../src/model/ai/layer'
import { Samples } from '../../Samples'

/**
 * With 'night' the picker is left out, so rendering this once per theme yields a single picker
 * form.
 */
export default function ProductVersions({ theme }: { theme: 'day' | 'night' }) {
  // The part has no vulnerabilityFilter at first, so the JSON shows {} until an edit brings one.
  const [part, setPart] = useState<LayerPart>({
    id: 'lantern-os',
    label: 'Lantern OS',
    type: 'productVersion',
  })
  return (
    <>
      <Samples name="ProductVersionEditButton" note="with what it has changed">
        <ProductVersionEditButton part={part} onEditPart={setPart} />
        <code>{JSON.stringify(part.vulnerabilityFilter ?? {})}</code>
      </Samples>
      {/* Each form is an accessibility landmark, and the landmarks of a page need different names. */}
      {theme === 'day' && (
        <Samples name="ProductVersionPicker" note="with a way back; the same by night">
          <div className="floating PanelSample">
            <ProductVersionPicker
              versionDetails={{ versionRange: { gte: '1.0', lt: '3.0' } }}
              onBackClick={() => {}}
              onSelect={() => {}}
            />
          </div>
        </Samples>
      )}
    </>
  )
}
