/*
 * Lays out the finished result of a search: related topics as chips, a notice when English sources
 * replace those of the chosen language, starter kits, and then the feeds. It asks for nothing
 * itself; what appears depends on which fields of the found object are filled. Pressing a chip
 * hands the topic name to the parent, which decides about the next search.
 */
import { LanguageNames } from '../../../../model/language/language-names'
import { Icon, Topic } from '../../../../ui/icons'
import { StrongText, Text } from '../../../../ui/kit/base/Text'
import { Chip } from '../../../../ui/kit/display/Chip'
import { MobileCarousel } from '../../../../ui/mobile/tabs/MobileCarousel'
import { useDisplayMode } from '../../../../ui/mobile/use-display'
import { RowsHeading } from '../../shared/RowsHeading'
import { FoundSources } from '../FoundSources'
import { StarterKitCard } from './StarterKitCard'
import type { FoundSources as Found } from './search-sources'

interface MobileDiscoverSearchResultsProps {
  found: Found
  /**
   * Used only to name the language in the notice that nothing matched in it. The feeds have
   * already been chosen.
   */
  language: string
  /**
   * Receives the name just as it stands in relatedTopics, with no "#" added here.
   */
  onTopicSearch: (name: string) => void
}

export function MobileDiscoverSearchResults({
  found,
  language,
  onTopicSearch,
}: MobileDiscoverSearchResultsProps) {
  // Results of a search by name carry neither starterKits nor isEnglishInstead, so both parts stay
  // hidden for them. The "#" at the start of the query marks a topic result: "#security" is passed
  // to the list of feeds as their topic, whereas "Tidewright" leaves it undefined.
  const { feeds, isEnglishInstead, query, relatedTopics, starterKits = [] } = found
  const isTablet = useDisplayMode() === 'tablet'
  return (
    <div className="MobileDiscoverSearchResults">
      {relatedTopics.length > 0 && (
        <MobileCarousel
          className="MobileDiscoverSearchResults__topics"
          formatForTablet={isTablet}
          innerPadding={8}
        >
          {relatedTopics.map((name) => (
            <Chip
              key={name}
              className="MobileDiscoverSearchResults__topic"
              onClick={() => onTopicSearch(name)}
            >
              <Icon glyph={Topic} color="tertiary" width={16} height={16} />
              {name}
            </Chip>
          ))}
        </MobileCarousel>
      )}
      {isEnglishInstead && (
        <Text tagName="div" size="02" className="DiscoverPageSources__notice">
          <p>
            Sorry, no matches for <StrongText>{query}</StrongText> in{' '}
            <StrongText>{LanguageNames[language]}</StrongText>
          </p>
          <p>
            Showing results in <StrongText>English</StrongText> instead
          </p>
        </Text>
      )}
      {starterKits.length > 0 && <RowsHeading>Getting started?</RowsHeading>}
      {starterKits.map((kit) => (
        <StarterKitCard key={kit.id} starterKit={kit} />
      ))}
      <RowsHeading>Top feeds</RowsHeading>
      <FoundSources feeds={feeds} topic={query.startsWith('#') ? query : undefined} />
    </div>
  )
}
