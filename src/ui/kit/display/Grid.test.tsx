/*
 * Sets the window to three widths and reads the computed style of a grid inside another grid. The
 * outer one has four columns, which would show up in the inner one if variables leaked through.
 * The theme is imported for its spacing lengths.
 */
import { afterEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { Grid } from './Grid'

afterEach(() => page.viewport(390, 844))

test.each([
  { width: 500, columns: 1, gap: '8px 24px' },
  { width: 600, columns: 2, gap: '8px 24px' },
  { width: 800, columns: 3, gap: '0px' },
])('$columns columns in a window of $width px', async ({ width, columns, gap }) => {
  await page.viewport(width, 844)
  await render(
    <Grid columns={{ xs: '4' }}>
      <Grid data-testid="grid" columns={{ xs: '1', sm: '2', md: '3' }} gap={{ xs: ['l', 's'], md: 'none' }} />
    </Grid>,
  )
  const style = getComputedStyle(page.getByTestId('grid').element())
  expect(style.gridTemplateColumns.split(' ')).toHaveLength(columns)
  expect(style.gap).toBe(gap)
})
