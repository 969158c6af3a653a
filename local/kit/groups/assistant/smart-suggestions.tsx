/*
 * Shows suggestions of related words in two ways: behind a keyword chip that works, and as bare
 * pickers in three fixed states. Parts added from a chip join the list in state and become chips
 * themselves, and deleting one takes it out again.
 */
import { useState } from 'react'
import { AliasSuggestionPicker } from '../../../../src/ai/widgets/aliases/AliasSuggestionPicker'
import { LayerPartChip } from '../../../../src/ai/widgets/chips/LayerPartChip'
import type { LayerPart } from '../../../../src/model/ai/layer'
import { Samples } from '../../Samples'

/**
 * Kept outside the component because deletion compares by identity. With [climate, ferry],
 * deleting ferry leaves [climate], while deleting climate keeps both, so there is always a chip to
 * open.
 */
const climate: LayerPart = { text: 'climate' }
/**
 * The first two share their text and differ only in type, so text alone can't tell them apart.
 */
const ferries: LayerPart[] = [{ text: 'ferry' }, { text: 'ferry', type: 'topic' }, { text: 'boat' }]
const press = () => {}

export default function SmartSuggestions() {
  const [parts, setParts] = useState([climate])
  return (
    <>
      <Samples name="AliasSuggestionSelector" note="behind the sparkles of a keyword; adds to the rule">
        {parts.map((part) => (
          <LayerPartChip
            key={part.id ?? part.text}
            part={part}
            parts={parts}
            showAliasSuggestionsButton
            type="matches"
            onAddParts={(added) => setParts([...parts, ...added])}
            onDeletePart={() => setParts(parts.filter((other) => other !== part || part === climate))}
          />
        ))}
      </Samples>
      <Samples name="AliasSuggestionPicker" note="with two that are alike; with none left; with none">
        {[
          { note: 'alike', parts: [], suggestions: ferries },
          { note: 'left', parts: ferries, suggestions: ferries },
          { note: 'none', parts: [], suggestions: [] },
        ].map(({ note, ...props }) => (
          <div key={note} className="floating PanelSample">
            <AliasSuggestionPicker {...props} onAddPart={press} />
          </div>
        ))}
      </Samples>
    </>
  )
}
