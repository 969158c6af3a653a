/*
 * Shows the sources of one starter kit and offers to follow them together. The kit comes from the
 * props or, without them, from a request for the industry that the route's key names. Both end in
 * `kit`, which decides the title, the button and the body.
 */
import { useAsked } from '../../../core/base/service-hooks'
import { pageRoute } from '../../../model/address/page-route'
import { type IndustryKey, industryLibraries } from '../../../model/industries/industries'
import type { PageProps } from '../../../navigation/page-manager'
import type { StarterKit } from '../../../services/discover/starter-kits'
import { Button } from '../../../ui/kit/base/Button'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { MobilePageMessage } from '../../../ui/mobile/page/MobilePageMessage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { FoundSources } from './FoundSources'

interface StarterKitProps {
  /** Missing after a sign-up, which only returns to the route. The key in it names the industry then. */
  starterKit?: StarterKit
}

/** The sources of a starter kit, which can be followed together. */
export function StarterKitPage({ pageInfo, pageManager, starterKit }: PageProps & StarterKitProps) {
  // Hooks can't be called conditionally, so this also runs with a given kit, but then without a
  // request. The next line takes the prop directly, so a given kit is drawn in the first render.
  const asked = useAsked(async () => starterKit ?? askStarterKit(pageInfo.key), {}, '')
  const kit = starterKit ?? asked.answer

  const followAll = ({ feeds, label, starterKitName }: StarterKit) => {
    if (!corvane.getUserId())
      return corvane.service('auth').startFlow('signup', pageRoute('starterKit', starterKitName))
    // The opened page gets the label under the name `starterKitName`, while the route above needs
    // the kit's own `starterKitName`.
    const options = { helperPage: true, props: { feeds, starterKitName: label } }
    void corvane.service('tabsManager').askOpenNewPage('followFeed', options)
  }

  return (
    <MobilePage
      actionsRight={
        kit && (
          <Button
            importance="tertiary"
            color="accent"
            size="small"
            label="Follow all"
            onClick={() => followAll(kit)}
          />
        )
      }
      isPadded={false}
      pageManager={pageManager}
      title={kit ? `${kit.label} Starter Kit` : 'Starter Kit'}
    >
      {drawSources()}
    </MobilePage>
  )

  function drawSources() {
    // The last case below is reached when asking has ended without a kit: the key was no known
    // industry, or the list that came back was empty.
    if (kit) return <FoundSources feeds={kit.feeds} />
    if (asked.isAsking || asked.error) return <PageLoading asked={asked} />
    return <MobilePageMessage>No starter kit chosen</MobilePageMessage>
  }
}

async function askStarterKit(industry = ''): Promise<StarterKit | undefined> {
  if (!isIndustry(industry)) return undefined
  const [kit] = await corvane.service('starterkits').askStarterKits([industry])
  return kit
}

/**
 * Looks at own keys only, so that an inherited name such as "toString" isn't taken for an
 * industry.
 */
function isIndustry(key: string): key is IndustryKey {
  return Object.hasOwn(industryLibraries, key)
}
