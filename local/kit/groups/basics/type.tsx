/*
 * Shows the typography: headings, text by size, colour and length, and the font variables for
 * published articles. Headings and text go through their components, while the published styles
 * are applied straight from CSS variables. The lists at the top supply the names that are both
 * passed on as values and printed as labels.
 */
import { H1, H2, H3, H4, H5 } from '../../../../src/ui/kit/base/Heading'
import { StrongText, Text } from '../../../../src/ui/kit/base/Text'
import { Samples } from '../../Samples'
import { longArabicName } from '../../texts'

/**
 * Pairs of a style and its sample text. The first half completes a variable that holds a whole
 * font shorthand: 'headline' becomes var(--type-headline), and the same name is printed below the
 * sample.
 */
const published = [
  ['article-title', 'Title'],
  ['card-title', 'Title of a card'],
  ['headline', 'Headline in a list'],
  ['headline-compact', 'In a compact list'],
  ['article', 'Text has room to breathe'],
  ['article-quotation', 'A quotation'],
]
/**
 * Without 'as const' these would widen to string and no longer name particular colours.
 */
const colours = ['primary', 'secondary', 'tertiary', 'accent', 'danger', 'notification', 'warning'] as const

/**
 * Long enough to need cutting after two lines in a narrow sample, where maxLines takes effect.
 */
const long =
  'Kelp forests are moving north faster than the maps, and the people who draw the maps have begun to follow them by boat, a line of ink behind every tide.'

/**
 * Look and tag are chosen apart: all five headings are h3 elements, whatever size they are drawn
 * in, so the samples add no levels of their own to the page's outline. Text samples that stand
 * side by side use span for the same freedom. The address near the end repeats a 13-letter piece 8
 * times, which makes 104 characters without a space, to show how text without word gaps wraps.
 */
export default function Type() {
  return (
    <>
      <Samples name="H1, H2, H3" layout="rows">
        <H1 tagName="h3" margin="none">
          Heading 1
        </H1>
        <H2 tagName="h3" margin="none">
          Heading 2
        </H2>
        <H3 tagName="h3" margin="none" kicker="A line above it" sub="A line below it">
          Heading 3
        </H3>
      </Samples>
      <Samples name="H4, H5" note="from edge to edge; light" layout="screen">
        <H4 tagName="h3" marginBottom={400}>
          Heading 4
        </H4>
        <H5 tagName="h3" marginBottom={300}>
          Heading 5, section bar
        </H5>
        <H5 tagName="h3" light margin="none">
          Heading 5, light
        </H5>
      </Samples>
      <Samples name="Text" note="sizes 01 to 04; the labels 01 and 02; code">
        {(['01', '02', '03', '04'] as const).map((size) => (
          <Text key={size} tagName="span" size={size}>
            Text {size}
          </Text>
        ))}
        <Text tagName="span" appearance="label">
          Label 01
        </Text>
        <Text tagName="span" appearance="label" size="02" uppercase>
          Label 02
        </Text>
        <Text tagName="span" appearance="code">
          feed/https
        </Text>
      </Samples>
      <Samples name="Text" note="by colour; disabled">
        {colours.map((color) => (
          <Text key={color} tagName="span" size="04" color={color}>
            {color}
          </Text>
        ))}
        <Text tagName="span" size="04" disabled aria-disabled>
          disabled
        </Text>
      </Samples>
      <Samples name="Text" note="cut after two lines; a word without an end" layout="rows">
        <Text size="02" maxLines={2}>
          {long}
        </Text>
        <Text size="02" maxLines={2}>
          {longArabicName}
        </Text>
        <Text size="02">{`https://tidewright.example/${'kelp-forests-'.repeat(8)}`}</Text>
      </Samples>
      <Samples name="StrongText">
        <Text size="02">
          Saved to <StrongText>Good ideas</StrongText>
        </Text>
      </Samples>
      <Samples name="What was published" layout="rows">
        {published.map(([type, text]) => (
          <span key={type} className="PublishedSample">
            <span style={{ font: `var(--type-${type})` }}>{text}</span>
            --type-{type}
          </span>
        ))}
      </Samples>
    </>
  )
}
