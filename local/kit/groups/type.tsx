/*
 * Sets out the type styles: headings, the styles for published text, then body text in its sizes,
 * appearances and colours. It ends with the hard cases, which are text cut to two lines in two
 * scripts and a word that can't break at a space. Nothing here has state; small lists are mapped
 * to samples.
 */
import { H1, H2, H3, H4, H5 } from '../../../src/ui/kit/base/Heading'
import { StrongText, Text } from '../../../src/ui/kit/base/Text'
import { Samples } from '../Samples'
import { longArabicName } from '../texts'

/**
 * The first of each pair completes the name of a CSS variable: "card-title" is drawn in
 * var(--type-card-title). An entry without such a variable in the theme falls back to the
 * inherited font. It is also the React key, so it must be unique.
 */
const published = [
  ['article-title', 'Article title'],
  ['headline', 'Headline in a list'],
  ['headline-compact', 'Headline in a compact list'],
  ['card-title', 'Title of a card'],
  ['article', 'Article text has room to breathe.'],
  ['article-quotation', 'A quotation in an article'],
]

/**
 * Meant to be longer than the two lines that maxLines allows; a short text would show no cut.
 */
const long =
  'Kelp forests are moving north faster than the maps, and the people who draw the maps have begun to follow them by boat, a line of ink behind every tide.'

/**
 * The headings H1 to H5 differ in look but are all h3 elements through tagName, so the samples
 * don't upset the outline of the page. The word near the end repeats 13 characters eight times,
 * which makes 104 characters without a space.
 */
export default function Type() {
  return (
    <>
      <H1 tagName="h3" margin="none">
        Heading 1
      </H1>
      <H2 tagName="h3" margin="none">
        Heading 2
      </H2>
      <H3 tagName="h3" margin="none" sub="A line below it">
        Heading 3
      </H3>
      <H4 tagName="h3" marginTop={300}>
        Heading 4
      </H4>
      <H5 tagName="h3" marginTop={300}>
        Heading 5, section bar
      </H5>
      <H5 tagName="h3" light marginTop={300} marginBottom={500}>
        Heading 5, light
      </H5>
      <Samples label="what was published">
        {published.map(([type, text]) => (
          <span key={type} className="PublishedSample" style={{ font: `var(--type-${type})` }}>
            {text}
          </span>
        ))}
      </Samples>
      <Samples label="text, body 01 to 04">
        {(['01', '02', '03', '04'] as const).map((size) => (
          <Text key={size} tagName="span" size={size}>
            Size {size}
          </Text>
        ))}
      </Samples>
      <Samples label="label, code, strong">
        <Text tagName="span" appearance="label">
          Label 01
        </Text>
        <Text tagName="span" appearance="label" size="02" uppercase>
          Label 02
        </Text>
        <Text tagName="span" appearance="code">
          feed/https
        </Text>
        <Text tagName="span" size="02">
          saved to <StrongText>Good ideas</StrongText>
        </Text>
      </Samples>
      <Samples label="colours">
        {(['primary', 'secondary', 'tertiary', 'accent', 'danger', 'notification', 'warning'] as const).map(
          (color) => (
            <Text key={color} tagName="span" size="04" color={color}>
              {color}
            </Text>
          ),
        )}
        <Text tagName="span" size="04" disabled aria-disabled>
          disabled
        </Text>
      </Samples>
      <Samples label="two lines at most">
        <Text size="02" maxLines={2}>
          {long}
        </Text>
        <Text size="02" maxLines={2}>
          {longArabicName}
        </Text>
      </Samples>
      <Samples label="a word without an end">
        <Text size="02">{`https://tidewright.example/${'kelp-forests-'.repeat(8)}`}</Text>
      </Samples>
    </>
  )
}
