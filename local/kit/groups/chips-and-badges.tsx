/*
 * Shows chips and badges by size, colour and content, with long and Arabic names among them to
 * test how they are cut or wrapped. Everything is static: chips that take a press share one empty
 * handler, so deleting one leaves it in place.
 */
import { AI, Icon, Topic } from '../../../src/ui/icons'
import { ChipGroup } from '../../../src/ui/kit/base/ChipGroup'
import { Badge } from '../../../src/ui/kit/display/Badge'
import { Chip } from '../../../src/ui/kit/display/Chip'
import { Samples } from '../Samples'
import { longArabicName, longName } from '../texts'

const press = () => {}

/**
 * Chips without a size show the default, which the first label calls medium. A chip takes its
 * glyph as a child, so the size of 14 is set here, whereas a badge is handed the component itself
 * through iconComponent and gets no size for it from here. The topics in the group serve as their
 * own keys and must therefore differ.
 */
export default function ChipsAndBadges() {
  return (
    <>
      <Samples label="chips: small, medium, deletable, large">
        <Chip size="small">climate</Chip>
        <Chip onClick={press}>
          <Icon glyph={Topic} color="tertiary" width={14} height={14} />
          climate
        </Chip>
        <Chip onClick={press} deletable>
          parking
        </Chip>
        <Chip size="large">climate</Chip>
      </Samples>
      <Samples label="bold, small and deletable, long, Arabic">
        <Chip bold>climate</Chip>
        <Chip size="small" onClick={press} deletable>
          parking
        </Chip>
        <Chip onClick={press} deletable>
          {longName}
        </Chip>
        <Chip onClick={press} deletable>
          {longArabicName}
        </Chip>
      </Samples>
      <Samples label="in a group, close together">
        <ChipGroup condensed>
          {['climate', 'parking', 'trams', 'bread', 'harbours', 'night shifts'].map((topic) => (
            <Chip key={topic} size="small">
              {topic}
            </Chip>
          ))}
        </ChipGroup>
      </Samples>
      <Samples label="badges">
        <Badge size="small">12 feeds</Badge>
        <Badge size="small" color="accent">
          New
        </Badge>
        <Badge size="small" color="danger">
          Error
        </Badge>
        <Badge size="small" color="warning">
          Beta
        </Badge>
        <Badge size="small" color="yellow">
          Marked
        </Badge>
      </Samples>
      <Samples label="small, medium, large, with a glyph">
        {(['small', 'medium', 'large'] as const).map((size) => (
          <Badge key={size} size={size} color="accent" iconComponent={AI}>
            AI Feed
          </Badge>
        ))}
        <Badge>{longName}</Badge>
      </Samples>
    </>
  )
}
