/*
 * Shows the buttons that sort a topic and the menu items that add to or remove from a dataset. One
 * label in state serves both samples, so a choice made in either can be seen in the other.
 */
import { useState } from 'react'
import { CurationLabel } from '../../../../src/model/ai/curation-label'
import { Listbox } from '../../../../src/ui/kit/menu/Listbox'
import {
  AddRemoveMenuItem,
  TopicCurationButtonGroup,
} from '../../../../src/views/wide/datasets/AddRemoveMenuItem'
import { Samples } from '../../Samples'

export default function Datasets() {
  // Starts at review while the prediction stays positive, so choice and prediction differ at
  // first. Every item can set this label, but only "Public transport" is given it to show.
  const [label, setLabel] = useState<CurationLabel>(CurationLabel.review)
  return (
    <>
      <Samples name="TopicCurationButtonGroup" note="the AI would say yes">
        <TopicCurationButtonGroup
          curationLabel={label}
          onCurationChanged={setLabel}
          predictedCurationLabel={CurationLabel.positive}
        />
      </Samples>
      <Samples name="AddRemoveMenuItem" note="with what was typed; in work; new" layout="rows">
        <Listbox aria-label="Datasets">
          <AddRemoveMenuItem
            label="Public transport"
            highlightedText="trans"
            curationLabel={label}
            loading={false}
            onClick={setLabel}
          />
          <AddRemoveMenuItem label="Shipping" loading onClick={setLabel} />
          <AddRemoveMenuItem label="Entity Quayline" createDataset loading={false} onClick={setLabel} />
        </Listbox>
      </Samples>
    </>
  )
}
