/*
 * Renders glyphs in a real browser and reads their computed colours and width, so the theme
 * stylesheet has to be imported for the colours to resolve.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import '../theme/theme.css'
import { Button } from '../kit/base/Button'
import { Add, Icon } from './index'

test('a glyph takes its colour from its state, and from its button where it has none', async () => {
  const screen = await render(
    <>
      <Icon glyph={Add} color="accent" data-testid="accent" />
      <Icon glyph={Add} color="accent" disabled hover data-testid="disabled" />
      <Icon glyph={Add} tiny width={40} data-testid="tiny" />
      <Button color="danger" importance="secondary" iconStart={<Icon glyph={Add} data-testid="in button" />}>
        Delete
      </Button>
      <Button iconStart={<Icon glyph={Add} color="lightest" data-testid="own colour" />}>Follow</Button>
    </>,
  )
  const colourOf = (name: string) => getComputedStyle(screen.getByTestId(name).element()).color
  // The second glyph is both disabled and hovered, and `iconProps` tests `disabled` first.
  expect(['accent', 'disabled', 'in button', 'own colour'].map(colourOf)).toEqual([
    'rgb(23, 112, 58)',
    'rgb(162, 157, 146)',
    'rgb(179, 49, 42)',
    'rgb(255, 255, 255)',
  ])
  // `iconProps` spreads the 16 px of `tiny` after the caller's attributes, so it replaces the
  // width of 40.
  expect(screen.getByTestId('tiny').element().getBoundingClientRect().width).toBe(16)
})
