/*
 * Lets the user tick suggestions and add them with one button. The list on offer is fixed at the
 * first render, and the choice refers to the very objects in it. Rows just report clicks; the
 * picker decides which other rows change along with the clicked one. What is chosen goes to the
 * parent, which owns the layer's parts. With nothing to offer, a message takes the place of the
 * list.
 */
import { useState } from 'react'
import type { LayerPart } from '../../../model/ai/layer'
import { getPartDescription } from '../../../model/ai/part-description'
import { getPartIcon } from '../../../model/ai/part-icon'
import { Icon } from '../../../ui/icons'
import { partGlyphs } from '../../../ui/icons/part-glyphs'
import { Button } from '../../../ui/kit/base/Button'
import { Text } from '../../../ui/kit/base/Text'
import { CheckboxMenuItem } from '../../../ui/kit/menu/CheckboxMenuItem'
import { Menu } from '../../../ui/kit/menu/Menu'
import { MenuItemLabel } from '../../../ui/kit/menu/MenuItemLabel'
import { explainPart } from '../chips/explain-part'
import { PartInsightTooltip } from '../chips/PartInsightTooltip'
import './AliasSuggestionPicker.css'

interface AliasSuggestionPickerProps {
  /**
   * Receives the chosen parts in the order of the list, not in the order of the clicks.
   */
  onAddPart: (chosen: LayerPart[]) => void
  /** The parts that the layer has already. */
  parts: LayerPart[]
  suggestions: LayerPart[]
}

/**
 * A suggestion is held back only if a part has both the same id and the same text, where two
 * missing ids count as equal. This is stricter than isAlike, for which one of the two is enough.
 */
export function AliasSuggestionPicker({ onAddPart, parts, suggestions }: AliasSuggestionPickerProps) {
  // Suggestions that the user adds stay in the list until the picker closes.
  const [offered] = useState(() =>
    suggestions.filter(({ id, text }) => !parts.some((part) => part.id === id && part.text === text)),
  )
  // Compared by identity, which works because the offered objects stay the same between renders.
  const [chosen, setChosen] = useState<LayerPart[]>([])

  // If there were suggestions, all of them were filtered out as already present; otherwise none
  // were found.
  if (offered.length === 0) {
    return (
      <div className="AliasSuggestionPicker__message">
        {suggestions.length > 0 ? (
          <Text size="02">You have already added all the suggestions</Text>
        ) : (
          <>
            <Text bold size="02">
              Sorry, no suggestions found
            </Text>
            <Text size="02">Please try another time, we're working on improving the experience</Text>
          </>
        )}
      </div>
    )
  }

  function toggle(tapped: LayerPart) {
    const isOn = !chosen.includes(tapped)
    // Parts like the tapped one take its new state, and the others keep theirs. With two
    // suggestions "boat", a tap on either ticks both, and the button reads "Add Suggestions (2)".
    // Filtering the offered list also keeps its order.
    setChosen(offered.filter((part) => (isAlike(part, tapped) ? isOn : chosen.includes(part))))
  }

  return (
    <>
      <Menu aria-label="Suggestions">
        {offered.map((part, index) => (
          <AliasSuggestionRow
            // biome-ignore lint/suspicious/noArrayIndexKey: two suggestions may be equal, and the list never changes
            key={index}
            isChosen={chosen.includes(part)}
            part={part}
            onClick={() => toggle(part)}
          />
        ))}
      </Menu>
      <div className="AliasSuggestionPicker__footer">
        <Button disabled={chosen.length === 0} fullWidth size="medium" onClick={() => onAddPart(chosen)}>
          {chosen.length > 0 ? `Add Suggestions (${chosen.length})` : 'Add Suggestions'}
        </Button>
      </div>
    </>
  )
}

/**
 * The same id or the same text is enough. Missing or empty values match nothing, so two parts
 * without ids aren't alike for that reason.
 */
function isAlike(part: LayerPart, other: LayerPart) {
  return Boolean((part.id && part.id === other.id) || (part.text && part.text === other.text))
}

interface AliasSuggestionRowProps {
  isChosen: boolean
  onClick: () => void
  part: LayerPart
}

function AliasSuggestionRow({ isChosen, onClick, part }: AliasSuggestionRowProps) {
  // A part that has just a text gets no explanation, and so its row comes without a tooltip.
  const explanation = part.label && explainPart(part)
  const row = (
    <CheckboxMenuItem checked={isChosen} isRightCheckbox onClick={onClick}>
      <MenuItemLabel
        visual={<Icon glyph={partGlyphs[getPartIcon(part)]} color="secondary" />}
        label={<strong dir="auto">{part.label || part.text}</strong>}
        subLabel={getPartDescription(part)}
      />
    </CheckboxMenuItem>
  )
  if (!explanation) return row
  return (
    <PartInsightTooltip {...explanation} placement="right">
      {row}
    </PartInsightTooltip>
  )
}
