/*
 * Draws the top of the landing page: the heading, an illustration, the buttons that start signing
 * up or signing in, and the legal links. Illustration and buttons are built once and then placed
 * into one of two layouts, for phones or for wider screens. The ref of the caller ends up on the
 * row of buttons in both, which lets the page measure where that row stands. The heading's font is
 * requested as soon as the module loads, without waiting for it.
 */
import type { Ref } from 'react'
import { useMobileTheme } from '../../../core/device/use-mobile-theme'
import { openUrl } from '../../../core/shell/shell'
import type { DisplayMode } from '../../../model/display-mode'
import { ProductLinks } from '../../../model/product-site'
import { Button } from '../../../ui/kit/base/Button'
import { ButtonLink } from '../../../ui/kit/base/ButtonLink'
import { ButtonRow } from '../../../ui/kit/base/ButtonRow'
import { classNames } from '../../../ui/kit/base/class-names'
import { H1, HeadingSub } from '../../../ui/kit/base/Heading'
import { Illustration } from '../../../ui/kit/display/Illustration'
import './WelcomePageHero.css'

// Loaded before the heading is drawn: in the fallback font its lines would break elsewhere.
void document.fonts.load('1em Merriweather')

interface WelcomePageHeroProps {
  /** The row of buttons. */
  actionRef: Ref<HTMLElement>
  displayMode: DisplayMode
}

export function WelcomePageHero({ actionRef, displayMode }: WelcomePageHeroProps) {
  const auth = corvane.service('auth')
  const isPhone = displayMode === 'phone'
  // Only the theme "black" gets the night picture, goodbye-night.svg; any other value falls back
  // to goodbye-day.svg.
  const theme = useMobileTheme() === 'black' ? 'night' : 'day'
  const illustration = (
    <Illustration
      src={`/images/illustrations/goodbye-${theme}.svg`}
      alt=""
      className={classNames(
        'MobileLandingPage__illustration WelcomePageHero__illustration',
        !isPhone && 'MobileLandingPage__illustration--hero',
      )}
    />
  )
  // Both layouts must render this element. In one without it actionRef would stay null, and the
  // page would take the slightest scroll for having passed the buttons.
  const action = (
    <ButtonRow ref={actionRef} justify={isPhone ? 'center' : 'start'} className="MobileLandingPage__action">
      <Button size="xlarge" onClick={() => auth.startFlow('signup')}>
        Get started for free
      </Button>
      <Button size="xlarge" importance="secondary" onClick={() => auth.startFlow('signin')}>
        Log in
      </Button>
    </ButtonRow>
  )

  // On a phone the illustration stands between heading and buttons, and the line about topics
  // moves below the buttons, together with the legal links.
  if (isPhone) {
    return (
      <div className="MobileLandingPage__hero">
        <H1 tagName="h1" margin="none" className="MobileLandingPage__hero-heading">
          Goodbye Information
          <br />
          Overload
        </H1>
        {illustration}
        {action}
        <div className="MobileLandingPage__hint">
          Keep up with the topics and trends that matter to you <br />
          <LegalLinks />
        </div>
      </div>
    )
  }
  // Here the illustration comes first in the container, and the line about topics belongs to the
  // heading as its sub.
  return (
    <div className="MobileLandingPage__hero">
      <div className="container">
        {illustration}
        <H1
          tagName="h1"
          margin="none"
          className="MobileLandingPage__hero-heading"
          sub={
            <HeadingSub appearance="01" className="MobileLandingPage__hero-sub">
              Keep up with the topics and trends that matter to you
            </HeadingSub>
          }
        >
          Goodbye Information
          <br />
          Overload
        </H1>
        {action}
        <div className="MobileLandingPage__fine-print">
          <LegalLinks />
        </div>
      </div>
    </div>
  )
}

/**
 * Shared by both layouts. The links carry no href: a tap hands the address to the shell.
 */
function LegalLinks() {
  return (
    <>
      <ButtonLink className="touchable" onClick={() => void openUrl(ProductLinks.terms)}>
        Terms
      </ButtonLink>
      {' & '}
      <ButtonLink className="touchable" onClick={() => void openUrl(ProductLinks.privacy)}>
        Privacy
      </ButtonLink>
    </>
  )
}
