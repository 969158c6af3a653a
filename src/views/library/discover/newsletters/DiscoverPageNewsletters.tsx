/*
 * Draws the tab that creates an email address for newsletters. It first offers a button. A press
 * has the feeds service generate an address, puts the new feed into a folder, and only then stores
 * the result in state, which swaps the offer for the steps that explain the address. A signed-out
 * user is sent to the sign-up flow instead, with the route of this tab.
 */
import { useEffect, useState } from 'react'
import { failWhenSlow } from '../../../../core/base/tell-when-slow'
import { getErrorMessage } from '../../../../model/error-message'
import { getUncategorizedCategoryId } from '../../../../model/stream/stream-id'
import { Button } from '../../../../ui/kit/base/Button'
import { H3 } from '../../../../ui/kit/base/Heading'
import { StrongText, Text } from '../../../../ui/kit/base/Text'
import { DiscoverHeader } from '../DiscoverHeader'
import { type DiscoverTabProps, discoverRoute } from '../discover-tab'
import './DiscoverPageNewsletters.css'
import { type Newsletter, NewsletterSteps, UnnamedNewsletter } from './NewsletterSteps'

/** Creates addresses to which newsletters can be sent. */
export function DiscoverPageNewsletters({ initialSearch, pageManager, ...header }: DiscoverTabProps) {
  const [newsletter, setNewsletter] = useState<Newsletter>()
  const [isLoading, setIsLoading] = useState(false)

  // The address may come when the user has gone on to another tab, which stays where it is.
  useEffect(() => {
    // On the first render there is no newsletter yet, so the page scrolls only once the steps have
    // replaced the offer.
    if (newsletter) pageManager.scrollToTop()
  }, [newsletter, pageManager])

  async function generate() {
    if (!corvane.getUserId()) {
      return corvane.service('auth').startFlow('signup', discoverRoute('newsletters'))
    }
    setIsLoading(true)
    try {
      // If either request fails, the state stays unset, so the offer remains and its button can be
      // pressed again.
      setNewsletter(await askNewsletter())
    } catch (error) {
      corvane.service('toast').showError(`Error: ${getErrorMessage(error)}`)
    }
    // Also reached after a failure, since the `catch` does not rethrow. Otherwise the button would
    // keep its loading state.
    setIsLoading(false)
  }

  return (
    <>
      <DiscoverHeader {...header} pageManager={pageManager} title="Add content" />
      <div className="Page Page--white-padded DiscoverPage DiscoverPageNewsletters">
        <div className="DiscoverPageNewsletters__body">
          {newsletter ? <NewsletterSteps {...newsletter} /> : drawOffer()}
        </div>
      </div>
    </>
  )

  function drawOffer() {
    return (
      <>
        <div>
          <H3 tagName="h2" margin="none" className="DiscoverPageNewsletters__heading">
            Get newsletters sent to your Tandro
          </H3>
          <Text size="02" marginTop={300}>
            Free your inbox from information overload. Generate a Tandro email address and get newsletters
            sent to your Tandro instead.
          </Text>
        </div>
        <Button importance="primary" label="Generate email address" loading={isLoading} onClick={generate} />
        <Text size="02" color="tertiary">
          <StrongText>Pro tip:</StrongText> We recommend generating a different email address for each of the
          newsletters you want to subscribe to so that you can organize them separately in your Tandro
          folders.
        </Text>
      </>
    )
  }
}

/** The cloud keeps only sources that are in a folder, so the address is shown once its source is in one. */
async function askNewsletter(): Promise<Newsletter> {
  const newsletter = await failWhenSlow(corvane.service('feeds').askGenerateNewsletterEmail())
  // The same placeholder that a blank name is saved as in `NewsletterSteps`.
  const feed = { id: newsletter.feedId, title: UnnamedNewsletter }
  const folders = corvane.service('personalcollections')
  // A failure here rejects the whole function although an address was generated. The next press
  // then asks for another one.
  await failWhenSlow(folders.askAddFeed(getUncategorizedCategoryId() ?? '', feed))
  return newsletter
}
