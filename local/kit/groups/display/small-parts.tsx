/*
 * Gathers the small display parts of the kit: lists with commas, copy fields, cut texts, controls
 * revealed on hover, a drag handle and text helpers. Nearly all of it is fixed markup. The handle
 * needs a width that changes, so it lives in a component of its own, and dragging does not redraw
 * the rest.
 */
import { useState } from 'react'
import { Icon, Options } from '../../../../src/ui/icons'
import { Button } from '../../../../src/ui/kit/base/Button'
import { Text } from '../../../../src/ui/kit/base/Text'
import { CaptionText } from '../../../../src/ui/kit/display/CaptionText'
import { CommaDelimited } from '../../../../src/ui/kit/display/CommaDelimited'
import { CopyField } from '../../../../src/ui/kit/display/CopyField'
import { DragHandle } from '../../../../src/ui/kit/display/DragHandle'
import { HoverGroup, HoverReveal } from '../../../../src/ui/kit/display/HoverGroup'
import { IconPlaceholder } from '../../../../src/ui/kit/display/IconPlaceholder'
import { InheritText } from '../../../../src/ui/kit/display/InheritText'
import { TruncationTooltip } from '../../../../src/ui/kit/display/TruncationTooltip'
import { Samples } from '../../Samples'
import { longArabicName, longName } from '../../texts'

/**
 * Five names, so that both cases can be seen: the first three are shown whole, while the full list
 * with a limit of 2 leaves three to be counted and expanded.
 */
const feeds = ['Tidewright', 'Copperfold', 'Ledgerline', 'Pallas Dispatch', 'Hedgerow Notes']

export default function SmallParts() {
  // The `{' '}` pieces are needed, as JSX drops white space that contains a line break and the
  // words would run together. The copy handlers are async and resolve to whether copying worked;
  // the large field gets `false` and so shows the failure without touching the clipboard.
  return (
    <>
      <Samples name="CommaDelimited" note="whole; with the rest behind a tap" layout="rows">
        <Text size="02">
          Also in <CommaDelimited>{feeds.slice(0, 3)}</CommaDelimited>
        </Text>
        <Text size="02">
          Also in{' '}
          <CommaDelimited limit={2} showLimitCount expandable>
            {feeds}
          </CommaDelimited>
        </Text>
      </Samples>
      <Samples name="CopyField" note="small, medium, large; the large one fails" layout="rows">
        <CopyField value="ada@tandro.example" size="small" onCopyClick={async () => true} />
        <CopyField value="ada@tandro.example" onCopyClick={async () => true} />
        <CopyField value="ada@tandro.example" size="large" onCopyClick={async () => false} />
      </Samples>
      <Samples name="TruncationTooltip" note="only where the text is cut" layout="rows">
        <TruncationTooltip>{longName}</TruncationTooltip>
        <TruncationTooltip>{longArabicName}</TruncationTooltip>
        <TruncationTooltip>Public transport</TruncationTooltip>
      </Samples>
      <Samples name="HoverGroup, HoverReveal" note="under a finger always there">
        <HoverGroup>
          <Text size="02">
            Public transport{' '}
            <HoverReveal>
              <Button
                importance="tertiary"
                size="small"
                iconStart={<Icon glyph={Options} color="secondary" />}
                aria-label="More options"
              />
            </HoverReveal>
          </Text>
        </HoverGroup>
      </Samples>
      <Samples name="DragHandle" note="moves the edge of a column">
        <Column />
      </Samples>
      <Samples name="CaptionText, InheritText, IconPlaceholder" layout="rows">
        <CaptionText>Only you see it</CaptionText>
        <Text tagName="div" size="02" color="warning">
          <InheritText tagName="span" bold>
            Inherited
          </InheritText>{' '}
          and
          <IconPlaceholder />
          after a glyph's room
        </Text>
      </Samples>
    </>
  )
}

function Column() {
  // In pixels, and the one source for both the style and the number shown. Each `distance` is
  // added to it, so it has to be the step since the last call, not the way since the drag began.
  // The updater form matters when several calls come before a render: from 160, steps of 10 and 5
  // give 175, where a captured `width` would lose the first.
  const [width, setWidth] = useState(160)
  // The handle reports the start and end of a drag and gets the state back as a prop, so both
  // props must be passed together.
  const [isDragged, setIsDragged] = useState(false)
  return (
    <div className="ColumnSample" style={{ width }}>
      {width} px
      <DragHandle
        side="right"
        showBorder
        isDragged={isDragged}
        onIsDraggedChange={setIsDragged}
        onDrag={(distance) => setWidth((before) => before + distance)}
      />
    </div>
  )
}
