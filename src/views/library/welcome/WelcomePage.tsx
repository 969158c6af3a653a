/*
 * Builds the landing page for visitors without a session: a header, a hero, a carousel of topics,
 * two groups of feature cards and a carousel of testimonials. Display mode and orientation are
 * read once at the top and handed down, so that the sections agree on their layout. The page lends
 * the hero a ref for its row of buttons and compares that row's place with the scroll position;
 * once the row is passed, the header offers "Sign up" in its stead. Topics are asked from the
 * cloud and have three states: undefined while waiting, a filled list, or an empty one that takes
 * the whole section away.
 */
import { type ReactNode, type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { useStartPageAfterSignIn } from '../../../auth/use-start-page-after-sign-in'
import { useAsked, useObserver } from '../../../core/base/service-hooks'
import { SessionCache } from '../../../core/base/session'
import type { DisplayOrientation } from '../../../core/device/resize'
import type { DisplayMode } from '../../../model/display-mode'
import { getDeviceUiLanguage } from '../../../model/language/ui-languages'
import type { PageManager, PageProps } from '../../../navigation/page-manager'
import type { Topic } from '../../../services/discover/topic-catalogue'
import { Button } from '../../../ui/kit/base/Button'
import { H3, HeadingSub } from '../../../ui/kit/base/Heading'
import { Skeleton } from '../../../ui/kit/display/Skeleton'
import { MobileHeader } from '../../../ui/mobile/header/MobileHeader'
import { PageHeaderPortal } from '../../../ui/mobile/header/PageHeaderPortal'
import { MobileCarousel } from '../../../ui/mobile/tabs/MobileCarousel'
import { useDisplayMode, useDisplayOrientation } from '../../../ui/mobile/use-display'
import { discoverRoute } from '../discover/discover-tab'
import { FeatureCardList } from './cards/FeatureCardList'
import { landingTestimonials } from './cards/landing-testimonials'
import { MobileTestimonialList } from './cards/MobileTestimonialList'
import { MobileTopicCard } from './cards/MobileTopicCard'
import { landingFeatures } from './landing-features'
import './WelcomePage.css'
import { WelcomePageHero } from './WelcomePageHero'

/** What people see who have not signed in. */
export function WelcomePage({ pageManager }: PageProps) {
  const displayMode = useDisplayMode()
  const orientationMode = useDisplayOrientation()
  const topics = useFeaturedTopics()
  // The hero attaches this to its buttons. Here it is only measured, never changed.
  const actionRef = useRef<HTMLDivElement>(null)
  const isActionGone = useScrolledPast(actionRef, pageManager)
  const auth = corvane.service('auth')
  useStartPageAfterSignIn()
  // A layout effect runs before the browser paints, so the width is asked for before the page
  // shows. What overrideWidth returns goes to React as the cleanup of the effect.
  useLayoutEffect(() => pageManager.overrideWidth('full-width'), [pageManager])

  // While topics is undefined, topics?.length is undefined too, which is not 0, so the section
  // stands and the ?? below fills it with skeletons. Only an empty list, whose length is 0,
  // removes it.
  return (
    <div className="MobileLandingPage Page--white">
      <PageHeaderPortal pageManager={pageManager}>
        <MobileHeader
          actionsLeft={
            isActionGone && (
              <Button importance="tertiary" color="accent" onClick={() => auth.startFlow('signup')}>
                Sign up
              </Button>
            )
          }
          actionsRight={
            <Button importance="tertiary" color="accent" onClick={() => auth.startFlow('signin')}>
              Log in
            </Button>
          }
        />
      </PageHeaderPortal>
      <WelcomePageHero actionRef={actionRef} displayMode={displayMode} />
      {topics?.length !== 0 && (
        <Section
          title="Reach new depths"
          sub={
            <>
              Discover the best content on the web {displayMode === 'phone' && <br />}
              around any topic
            </>
          }
        >
          <MobileCarousel {...getTopicLayout(displayMode, orientationMode)}>
            {topics?.map((topic) => (
              <MobileTopicCard key={topic.topicId} topic={topic} onClick={() => openTopic(topic)} />
            )) ?? waitingCards}
          </MobileCarousel>
        </Section>
      )}
      <Section title="More control. Less noise." sub="Never miss important stories">
        <FeatureCardList
          displayMode={displayMode}
          features={landingFeatures.filter(({ category }) => category === 'more control')}
        />
      </Section>
      <Section title="Share and inspire" sub="Streamline repetitive sharing tasks">
        <FeatureCardList
          displayMode={displayMode}
          features={landingFeatures.filter(({ category }) => category === 'share')}
        />
      </Section>
      <Section title="You're in good company" sub="Join millions of smart thought leaders ">
        <MobileTestimonialList
          displayMode={displayMode}
          orientationMode={orientationMode}
          testimonials={landingTestimonials}
        />
      </Section>
    </div>
  )
}

/**
 * Drawn in the style of an H3 but tagged h2, because in the outline of the page it comes directly
 * below the h1 of the hero.
 */
function Section({ children, sub, title }: { children: ReactNode; sub: ReactNode; title: string }) {
  return (
    <section className="MobileLandingPage__section">
      <H3
        tagName="h2"
        margin="none"
        align="center"
        className="MobileLandingPage__section-heading"
        sub={
          <HeadingSub appearance="02" align="center" className="MobileLandingPage__section-sub">
            {sub}
          </HeadingSub>
        }
      >
        {title}
      </H3>
      {children}
    </section>
  )
}

/**
 * The counts are fractions: 2.3 asks for two whole cards and a part of a third. The largest, 5.2,
 * reaches into a sixth card, so whoever raises it above 6 must add to the six waitingCards as
 * well.
 */
function getTopicLayout(displayMode: DisplayMode, orientationMode: DisplayOrientation) {
  if (displayMode === 'phone') return { displayItems: 2.3 }
  return { displayItems: orientationMode === 'portrait' ? 4.2 : 5.2, innerPadding: 32, outerPadding: 32 }
}

/** More than any screen shows: what comes below must not move when the topics come. */
const waitingCards = Array.from({ length: 6 }, (_, place) => (
  // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
  <Skeleton key={place} loading className="MobileTopicCard" />
))

function openTopic({ label }: Topic) {
  // Takes off one leading # and no other: "#design" becomes "design", while "c#" stays as it is.
  const topic = label.replace(/^#/, '')
  void corvane.service('tabsManager').askOpenNewPage(discoverRoute('sources', 'topic', topic))
}

/** Nothing until the cloud has told them; an empty list when it doesn't, or where the language has no cards. */
function useFeaturedTopics(): Topic[] | undefined {
  // The empty object names no events after which to ask again. The device's language is part of
  // the id, so "en" asks for "mobile-en".
  const { answer, error, isAsking } = useAsked(
    () => corvane.service('discover').askDefaultTopics(`mobile-${getDeviceUiLanguage()}`),
    {},
    '',
  )
  // Depends on the error alone, so other renders, such as the one when the header button appears,
  // don't repeat the toast.
  useEffect(() => {
    // With a session in store the app has just said what is wrong, and that matters more than topics.
    if (error && !SessionCache.load()) corvane.service('toast').showError(error)
  }, [error])
  // Once the asking is over, every miss ends in an empty list: no answer after a failure, or no
  // group whose layout is "cards". Where several groups have that layout, the first one wins.
  return isAsking ? undefined : (answer?.find(({ layout }) => layout === 'cards')?.topics ?? [])
}

/**
 * True once the page has scrolled further than the top of the element. With the element at 420, a
 * scrollTop of 420 is still false and 421 is true. offsetTop counts from the nearest positioned
 * ancestor, so giving a wrapper in the hero a CSS position would move this threshold.
 */
function useScrolledPast(element: RefObject<HTMLElement | null>, pageManager: PageManager): boolean {
  const [isPast, setIsPast] = useState(false)
  useObserver(pageManager, {
    // The offset is read anew at each scroll, since the element moves when the layout above it
    // changes. Without an element the threshold is 0. Setting the same boolean again changes no
    // state, so the page is not redrawn for every scroll event that leaves the answer as it was.
    onPageScroll: (scrollTop) => setIsPast(scrollTop > (element.current?.offsetTop ?? 0)),
  })
  return isPast
}
