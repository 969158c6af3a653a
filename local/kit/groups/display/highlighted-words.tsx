/*
 * Shows three ways to mark words in a text. The Highlighter samples use one text, so that only the
 * options differ: matches anywhere, whole words, or the first place. Its words can be a list or a
 * single string. The label samples pair a name with what was typed, such as "cafe" for "Café",
 * where the accent differs.
 */
import { HighlightedText } from '../../../../src/ui/kit/display/HighlightedText'
import { Highlighter, MatchingTextLabel } from '../../../../src/ui/kit/display/Highlighter'
import { Samples } from '../../Samples'
import { longName } from '../../texts'

export default function HighlightedWords() {
  return (
    <>
      <Samples name="Highlighter" note="every place; whole words only; the first place" layout="rows">
        <Highlighter text={longName} words={['the', 'tram']} wordClassName="MarkedSample" />
        <Highlighter text={longName} words={['the', 'tram']} wordClassName="MarkedSample" fullWord />
        <Highlighter text={longName} words="the" wordClassName="MarkedSample" firstOccurrence />
      </Samples>
      <Samples name="HighlightedText" layout="rows">
        <HighlightedText text={longName} words={['last tram', 'bakers']} />
      </Samples>
      <Samples name="MatchingTextLabel" note="what was typed to find it: cafe, الترام">
        <MatchingTextLabel label="Le Café du tram" matchingText="cafe" />
        <MatchingTextLabel label="يصل الترام الأخير" matchingText="الترام" />
      </Samples>
    </>
  )
}
