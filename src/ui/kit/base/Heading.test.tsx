/*
 * Checks computed margins, colours and sizes of headings and texts in a real browser, with the
 * theme loaded to give the classes their values.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { H1, H3, H5 } from './Heading'
import { Text } from './Text'

test('any numbered margin, 0 included, switches the older margins off', async () => {
  const screen = await render(
    <>
      <H3 tagName="h2">older</H3>
      <H3 tagName="h2" marginTop={0}>
        zero
      </H3>
      <H3 tagName="h2" marginBottom={300} margin="top">
        one side
      </H3>
      <Text margin="both">older text</Text>
      <Text margin="both" marginTop={0}>
        zero text
      </Text>
      <Text margin="both" marginBottom={600}>
        one side of a text
      </Text>
    </>,
  )
  const margins = ['older', 'zero', 'one side', 'older text', 'zero text', 'one side of a text'].map(
    (name) => {
      // The match has to be exact, since "zero" also occurs in "zero text".
      const { marginTop, marginBottom } = getComputedStyle(screen.getByText(name, { exact: true }).element())
      return [name, marginTop, marginBottom]
    },
  )
  // "one side" asks for `margin="top"` as well, yet its top margin is 0 and not 48 px: a single
  // numbered margin switches off the older ones on both sides.
  expect(margins).toEqual([
    ['older', '48px', '24px'],
    ['zero', '0px', '0px'],
    ['one side', '0px', '8px'],
    ['older text', '24px', '24px'],
    ['zero text', '0px', '0px'],
    ['one side of a text', '0px', '24px'],
  ])
})

test('the line below a heading follows its size and steps back behind a light one', async () => {
  const screen = await render(
    <>
      <H1 tagName="h1" sub="below a title">
        Title
      </H1>
      <H5 tagName="h2" light sub="below a light bar">
        Bar
      </H5>
    </>,
  )
  const looks = ['below a title', 'below a light bar'].map((name) => {
    const { color, fontSize } = getComputedStyle(screen.getByText(name).element())
    return [color, fontSize]
  })
  const medium = 'rgb(77, 73, 67)'
  const light = 'rgb(106, 102, 93)'
  // The title's line is `secondary` at the larger size. The light bar is itself `secondary`, which
  // moves its line on to `tertiary`.
  expect(looks).toEqual([
    [medium, '14px'],
    [light, '12px'],
  ])
  expect(getComputedStyle(screen.getByRole('heading', { level: 2 }).element()).color).toBe(medium)
})
