/*
 * Checks in a real browser where a page's header ends up in each display mode. `openPage` fakes
 * the display mode and a safe area of 0, renders a small page and returns a function that scrolls
 * it. The tests then measure positions and count buttons, polling because resizes and state
 * changes take effect a little later.
 */
import { createRef, type ReactElement, useState } from 'react'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { Observable } from '../../../core/base/observable'
import type { DisplayMode } from '../../../model/display-mode'
import { MobileHeader } from './MobileHeader'
import { MoreOptionsButton } from './MoreOptionsButton'
import { PageHeaderContainer } from './PageHeaderContainer'

class PageManager extends Observable<{ onPageScroll: [scrollTop: number] }> {
  readonly pageHeaderContainerRef = createRef<HTMLDivElement>()
}

/** A page as the app builds it: a bar above an element that scrolls. */
function Page({ header, pageManager }: { header: ReactElement<object>; pageManager: PageManager }) {
  // The header container reads `pageHeaderContainerRef.current` once, at its first render, so it
  // may mount only after the bar's element is attached.
  const [isReady, setIsReady] = useState(false)
  return (
    <>
      <div ref={pageManager.pageHeaderContainerRef} style={{ position: 'absolute', top: 0, zIndex: 1 }} />
      <div
        ref={() => setIsReady(true)}
        data-testid="page"
        style={{ position: 'absolute', inset: 0, overflow: 'auto', paddingTop: 44 }}
      >
        {isReady && <PageHeaderContainer pageManager={pageManager}>{header}</PageHeaderContainer>}
        <div data-testid="content" style={{ height: 2000 }} />
      </div>
    </>
  )
}

async function openPage(displayMode: DisplayMode, header: ReactElement<object>) {
  fakeServices({ resize: { getDisplayMode: () => displayMode, getSafeArea: () => ({ top: 0 }) } })
  const pageManager = new PageManager()
  await render(<Page header={header} pageManager={pageManager} />)
  const element = page.getByTestId('page').element()
  return (scrollTop: number) => {
    element.scrollTop = scrollTop
    // The header listens to the page manager, not to the element, so the event has to be fired by
    // hand.
    pageManager.fire('onPageScroll', scrollTop)
  }
}

const topOf = (name: string) => page.getByTestId(name).element().getBoundingClientRect().top

test('on a phone the page begins below its header, however high that is', async () => {
  await openPage('phone', <div data-testid="header" style={{ height: 156 }} />)
  // The 44px of padding plus a spacer of 156 - 44 = 112px.
  await expect.poll(() => topOf('content')).toBe(156)
  const header = page.getByTestId('header').element() as HTMLElement
  header.style.height = '40px'
  // 40 - 44 would be negative; the spacer stops at 0 and the padding remains.
  await expect.poll(() => topOf('content')).toBe(44)
})

test('on a tablet a bar takes the place of a header that has scrolled away', async () => {
  const scrollTo = await openPage(
    'tablet',
    <MobileHeader title="Today" actionsRight={<MoreOptionsButton onClick={() => {}} />} />,
  )
  const countButtons = () => page.getByRole('button', { name: 'More options' }).elements().length
  // The content starts where the header ends, so scrolling by this much puts the header's bottom
  // at 0, which already counts as gone.
  const bottom = topOf('content')
  expect(countButtons()).toBe(1)
  scrollTo(bottom)
  await expect.poll(countButtons).toBe(2)
  // The header in the page stays drawn but inert, hence two buttons.
  expect(document.querySelectorAll('[inert] .MobileHeader')).toHaveLength(1)
  scrollTo(bottom - 1)
  await expect.poll(countButtons).toBe(1)
})
