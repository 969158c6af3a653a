/*
 * Draws a sponsor as a row in the manner of an article, or nothing when `isSponsorShown` refuses
 * the data. The row is built once as `block`: a grid of cards gets it bare, other looks get it
 * inside a `Swipeable` whose right action opens a drawer of thanks. A click on the row leads to
 * the sponsor's address and one on the word "sponsored" to a page about advertising, both by way
 * of `openOutside`. The state kept here is whether the drawer is open.
 */
import { type MouseEvent, useState } from 'react'
import type { EntryLayout } from '../../../model/preferences/entry-layouts'
import { ProductLinks } from '../../../model/product-site'
import type { Sponsor } from '../../../model/stream/stream-prompt'
import { Muted } from '../../../ui/icons'
import { classNames } from '../../../ui/kit/base/class-names'
import { MockButton } from '../../../ui/kit/base/MockButton'
import { Drawer } from '../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../ui/mobile/drawer/DrawerHeader'
import { DrawerSub } from '../../../ui/mobile/drawer/DrawerSub'
import { useDisplayMode } from '../../../ui/mobile/use-display'
import { ForceTouchable } from '../../../ui/motion/ForceTouchable'
import { Swipeable } from '../../../ui/motion/Swipeable'
import { SwipeableAction } from '../../../ui/motion/SwipeableAction'
import { EntryPicture } from '../row/EntryPicture'
import { isCardGrid, isSponsorShown } from './prompt-place'

interface SponsorPromptProps {
  data?: Sponsor
  layout?: EntryLayout
}

/**
 * `void` drops what the service returns, so the click handlers neither wait for the page nor see a
 * result.
 */
const openOutside = (address: string) => void corvane.service('tabsManager').askOpenExternalUrl(address)

/** An advertisement, drawn like the articles around it. */
export function SponsorPrompt({ data, layout = 'magazine' }: SponsorPromptProps) {
  const displayMode = useDisplayMode()
  const [isDrawerOpen, setIsDrawerOpen] = useState(false)
  // Must stay below the hooks, as React needs the same hooks in the same order at every render. It
  // also narrows `data`, without which the next line could not take it apart. `listRows` applies
  // the same test, so a sponsor refused here has no place in the list either.
  if (!isSponsorShown(data)) return null
  const { clickUrl, company, header, id, image, sub } = data

  const explain = (event: MouseEvent<HTMLElement>) => {
    // Without this the click would bubble on to the row around it and open the sponsor's address
    // as well.
    event.stopPropagation()
    openOutside(`${ProductLinks.newFeatures}/posts/advertise-on-tandro`)
  }
  const block = (
    <ForceTouchable onClick={() => openOutside(`https:${clickUrl}`)}>
      <div
        className={classNames('entry MobileEntry MobileEntry--lined', layout, `MobileEntry--${displayMode}`)}
      >
        <div className="MobileEntry__content">
          {layout !== 'titleOnly' && <EntryPicture url={image} />}
          <div className="MobileEntry__head">
            <div data-entry-id={id} className="SponsorPrompt__title entry__title">
              {header}
            </div>
            <div className="MobileEntry__metadata metadata">
              <MockButton tagName="span" importance="tertiary" className="SponsorPrompt__company">
                by {company}
              </MockButton>{' '}
              <MockButton
                tagName="span"
                importance="tertiary"
                className="SponsorPrompt__sponsored"
                onClick={explain}
              >
                sponsored
              </MockButton>
            </div>
          </div>
          <div className="SponsorPrompt__summary summary">{sub}</div>
        </div>
      </div>
    </ForceTouchable>
  )
  // True for cards on a tablet alone. Cards on a phone, or the default `magazine` on a tablet, go
  // on to the swipe and the drawer.
  if (isCardGrid({ displayMode, layout })) return block
  // The drawer is a sibling of the `Swipeable`, so a click in it does not bubble to the handler of
  // the row.
  return (
    <>
      <Swipeable
        rightAction={
          <SwipeableAction activeColor="danger" iconComponent={Muted} onSwipe={() => setIsDrawerOpen(true)}>
            Remove Ad
          </SwipeableAction>
        }
      >
        {block}
      </Swipeable>
      {isDrawerOpen && (
        <Drawer className="SponsorDrawer" onClose={() => setIsDrawerOpen(false)}>
          <DrawerHeader>The Faster Tandro Sponsorship</DrawerHeader>
          <DrawerSub>
            We would like to thank {company} for sponsoring Tandro and for making your Tandro experience
            better.
          </DrawerSub>
        </Drawer>
      )}
    </>
  )
}
