/*
 * Checks with the real styles that touch areas don't take each other's taps. Small neighbours are
 * drawn close together, and the browser is asked which element lies on top at points near their
 * edges. The last test looks just outside an element instead, where its touch area should still
 * reach.
 */
import type { ReactNode } from 'react'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import '../theme/theme.css'
import { Button } from './base/Button'
import { ChipGroup } from './base/ChipGroup'
import { Flex } from './base/Flex'
import { Link } from './base/Link'
import { Chip } from './display/Chip'
import { Checkbox } from './form/Checkbox'
import { ToggleButton } from './form/ToggleButton'
import { ToggleGroup } from './form/ToggleGroup'

const names = ['Tea', 'Trams', 'Cities', 'Bread']
/**
 * Draws the same four neighbours in each case, so that one loop over the names can check them all.
 */
const each = (draw: (name: string) => ReactNode) => names.map(draw)

test.each([
  [
    'links of a line that wraps',
    <p key="" style={{ width: 60, lineHeight: '20px' }}>
      {each((name) => (
        <span key={name}>
          <Link href="#">{name}</Link>{' '}
        </span>
      ))}
    </p>,
  ],
  [
    'condensed chips',
    <ChipGroup key="" condensed style={{ width: 120 }}>
      {each((name) => (
        <Chip key={name} size="small" onClick={() => {}}>
          {name}
        </Chip>
      ))}
    </ChipGroup>,
  ],
  [
    'small buttons without a gap',
    <Flex key="" direction="column" align="start">
      {each((name) => (
        <Button key={name} size="small">
          {name}
        </Button>
      ))}
    </Flex>,
  ],
  ['checkboxes', each((name) => <Checkbox key={name}>{name}</Checkbox>)],
])('%s: a finger hits what it touches', async (_, neighbours) => {
  // All neighbours are on the page at once, since only then can the area of one cover another.
  const screen = await render(<div>{neighbours}</div>)
  for (const name of names) {
    const element = screen.getByText(name).element()
    const { x, width, top, bottom } = element.getBoundingClientRect()
    // Two pixels inside the upper and the lower edge, in the middle of the width: there an area
    // reaching over from the line above or below would show first. The hit would then carry the
    // neighbour's name.
    for (const y of [top + 2, bottom - 2]) {
      expect(document.elementFromPoint(x + width / 2, y)).toHaveTextContent(name)
    }
  }
})

test('a finger hits joined toggles above and below as well', async () => {
  // The padding leaves room above the group: `elementFromPoint` finds nothing outside the window.
  const screen = await render(
    <div style={{ padding: 20 }}>
      <ToggleGroup segmented selectedValue="Tea" onChange={() => {}}>
        {each((name) => (
          <ToggleButton key={name} size="medium" value={name}>
            {name}
          </ToggleButton>
        ))}
      </ToggleGroup>
    </div>,
  )
  // The text is only part of the toggle; its label is what receives the tap.
  const toggle = screen.getByText('Trams').element().closest('label')
  const { x = 0, width = 0, y = 0, height = 0 } = toggle?.getBoundingClientRect() ?? {}
  // Both points are 2 pixels outside the label's box. For a box from 20 to 52 they would be at 18
  // and 54.
  const found = [y - 2, y + height + 2].map((place) => document.elementFromPoint(x + width / 2, place))
  expect(found).toEqual([toggle, toggle])
})
