/*
 * Draws the page for exploring topics without a search. The result of useTopicBrowser arrives as
 * props and is split: the topics are drawn here, and the rest goes on to TeamShelves. One section
 * with card layout comes first as a carousel, the shelves of the team follow, and the remaining
 * sections come last. Pressing a topic reports its label, not its id, to the parent.
 */
import type { Topic, TopicSection } from '../../../../services/discover/topic-catalogue'
import { Grid } from '../../../../ui/kit/display/Grid'
import { VisualCard } from '../../../../ui/kit/display/VisualCard'
import { MobileMenuItem } from '../../../../ui/mobile/menu/MobileMenuItem'
import { PageLoading } from '../../../../ui/mobile/page/PageLoading'
import { MobileCarousel } from '../../../../ui/mobile/tabs/MobileCarousel'
import { useDisplayMode } from '../../../../ui/mobile/use-display'
import { RowsHeading } from '../../shared/RowsHeading'
import { MobileTopicCard } from '../../welcome/cards/MobileTopicCard'
import './MobileDiscoverTopics.css'
import { TeamShelves } from './TeamShelves'
import type { useTopicBrowser } from './use-topic-browser'

/**
 * Tied to the return type of the hook, so the whole result can be spread into this component, and
 * a field added there becomes part of these props.
 */
interface MobileDiscoverTopicsProps extends ReturnType<typeof useTopicBrowser> {
  onTopicClick: (label: string) => void
}

/** Topics to explore, and the boards and folders of the team. */
export function MobileDiscoverTopics({ onTopicClick, topics, ...team }: MobileDiscoverTopicsProps) {
  const isTablet = useDisplayMode() === 'tablet'
  const { answer: sections } = topics
  // Covers loading as well as failure. The object passed on has the askAgain of useTopicBrowser,
  // which asks for both the topics and the team shelves again.
  if (!sections) return <PageLoading asked={topics} />

  // Only the first section with this layout is featured. It is left out further down by comparing
  // the object itself, so a second "cards" section would still appear there as an ordinary one.
  // Without such a section the carousel is omitted and all sections are listed.
  const featured = sections.find(({ layout }) => layout === 'cards')
  return (
    <div className="MobileDiscoverTopics">
      {featured && (
        <>
          <RowsHeading light={false}>{featured.section}</RowsHeading>
          <MobileCarousel
            className="MobileDiscoverTopics__featured"
            {...(isTablet ? { cardWidth: 228, innerPadding: 28, outerPadding: 0 } : { displayItems: 2.3 })}
          >
            {featured.topics.map((topic) => (
              <MobileTopicCard key={topic.topicId} topic={topic} onClick={() => onTopicClick(topic.label)} />
            ))}
          </MobileCarousel>
        </>
      )}
      <TeamShelves {...team} isTablet={isTablet} />
      {sections
        .filter((section) => section !== featured)
        .map((section) => (
          <Section key={section.section} {...section} isTablet={isTablet} onTopicClick={onTopicClick} />
        ))}
    </div>
  )
}

interface SectionProps extends TopicSection {
  isTablet: boolean
  onTopicClick: (label: string) => void
}

/**
 * Tablets get a grid of four columns with the picture of the featured source. Other displays get
 * one row per topic, whose picture is built from the topic's visual field: a value of "tech" would
 * load /images/topics/tech.svg.
 */
function Section({ isTablet, onTopicClick, section, topics }: SectionProps) {
  return (
    <>
      <RowsHeading>{section}</RowsHeading>
      {isTablet ? (
        <Grid className="MobileDiscoverTopics__grid" columns={{ xs: '4' }} gap={{ xs: 'm' }}>
          {topics.map((topic) => (
            <VisualCard
              key={topic.topicId}
              header={topic.label}
              visualDescription={describe(topic)}
              visualUrl={topic.featured?.visualUrl}
              onClick={() => onTopicClick(topic.label)}
            />
          ))}
        </Grid>
      ) : (
        topics.map(({ label, topicId, visual }) => (
          <MobileMenuItem key={topicId} onClick={() => onTopicClick(label)}>
            <img
              alt=""
              loading="lazy"
              className="MobileDiscoverTopics__visual"
              src={`/images/topics/${visual}.svg`}
            />
            {label}
          </MobileMenuItem>
        ))
      )}
    </>
  )
}

function describe({ featured }: Topic) {
  // Covers a topic with no featured source and one whose source has no title, so that the card
  // never says "Featuring" with nothing after it.
  if (!featured?.title) return undefined
  return (
    <>
      Featuring
      <br />
      {featured.title}
    </>
  )
}
