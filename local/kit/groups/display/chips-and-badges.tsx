/*
 * Shows chips and badges by size, colour, state and length of text. Lists and a map at the top are
 * turned into one sample for each entry. Nothing holds state: the chips with a handler get one
 * that does nothing, so a removable chip stays where it is when pressed. Posed holds some chips in
 * the hovered or focused look.
 */
import { AI, Icon, Topic } from '../../../../src/ui/icons'
import { ChipGroup } from '../../../../src/ui/kit/base/ChipGroup'
import { Badge } from '../../../../src/ui/kit/display/Badge'
import { Chip } from '../../../../src/ui/kit/display/Chip'
import { Posed } from '../../Posed'
import { Samples } from '../../Samples'
import { longArabicName, longName } from '../../texts'

/**
 * Used for both Chip and Badge, so a size added here must be one that both accept.
 */
const sizes = ['small', 'medium', 'large'] as const
/**
 * The keys are the colours given to Badge and the values its texts. Object.entries keeps the order
 * written here but types the keys as string, which is why they are cast back to keyof typeof
 * badges below. A new entry adds a badge without further changes.
 */
const badges = {
  gray: '12 feeds',
  accent: 'New',
  danger: 'Error',
  warning: 'Beta',
  yellow: 'Marked',
} as const
/**
 * Chip takes a single onClick here, with or without deletable; the flag, and not a second handler,
 * marks a chip as one to remove.
 */
const press = () => {}

export default function ChipsAndBadges() {
  return (
    <>
      <Samples name="Chip" note="small, medium, large; bold; with a glyph">
        {sizes.map((size) => (
          <Chip key={size} size={size}>
            climate
          </Chip>
        ))}
        <Chip bold>climate</Chip>
        <Chip>
          <Icon glyph={Topic} color="tertiary" width={14} height={14} />
          climate
        </Chip>
      </Samples>
      <Samples name="Chip" note="to press, to remove; hovered and focused">
        <Chip onClick={press}>climate</Chip>
        <Chip onClick={press} deletable>
          parking
        </Chip>
        <Chip size="small" onClick={press} deletable>
          parking
        </Chip>
        <Posed as="hovered">
          <Chip onClick={press} deletable>
            hovered
          </Chip>
        </Posed>
        <Posed as="focused">
          <Chip onClick={press}>focused</Chip>
        </Posed>
        <Posed as="focused">
          <Chip onClick={press} deletable>
            focused
          </Chip>
        </Posed>
      </Samples>
      <Samples name="Chip" note="with long names">
        <Chip onClick={press} deletable>
          {longName}
        </Chip>
        <Chip onClick={press} deletable>
          {longArabicName}
        </Chip>
      </Samples>
      <Samples name="ChipGroup" note="close together">
        <ChipGroup condensed>
          {['climate', 'parking', 'trams', 'bread', 'harbours', 'night shifts'].map((topic) => (
            <Chip key={topic} size="small">
              {topic}
            </Chip>
          ))}
        </ChipGroup>
      </Samples>
      <Samples name="Badge" note="by colour">
        {Object.entries(badges).map(([color, label]) => (
          <Badge key={color} size="small" color={color as keyof typeof badges}>
            {label}
          </Badge>
        ))}
      </Samples>
      <Samples name="Badge" note="by size, with a glyph; with a long text">
        {sizes.map((size) => (
          <Badge key={size} size={size} color="accent" iconComponent={AI}>
            AI Feed
          </Badge>
        ))}
        <Badge>{longName}</Badge>
      </Samples>
    </>
  )
}
