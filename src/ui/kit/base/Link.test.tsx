/*
 * Tests the three kinds of link together: where a click leads, which addresses are refused, and
 * what the keyboard reaches. A fake tabs manager records the addresses that would open outside the
 * app, so nothing is really opened.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { ButtonLink } from './ButtonLink'
import { Link } from './Link'
import { LinkButton } from './LinkButton'

/**
 * Shared by all tests here, so its calls are cleared before each one.
 */
const askOpenExternalUrl = vi.fn()

beforeEach(() => {
  vi.clearAllMocks()
  fakeServices({ tabsManager: { askOpenExternalUrl } })
})

test('an address outside opens in the browser and leaves the app where it is', async () => {
  const screen = await render(
    <>
      <Link href="https://tidewright.example/kelp">Kelp</Link>
      <LinkButton href="https://tidewright.example/maps" newWindow>
        Maps
      </LinkButton>
      <Link href="https://tidewright.example/own" onClick={(event) => event.preventDefault()}>
        Handled by its owner
      </Link>
      <Link href="mailto:maps@tidewright.example">Write to us</Link>
      <Link href="#top">Top</Link>
    </>,
  )
  // Clicked one after another in page order, which the expected list relies on.
  for (const link of screen.getByRole('link').all()) await link.click()
  // Two addresses are absent: the one whose owner prevented the default, and `#top`, which stays
  // within the page.
  expect(askOpenExternalUrl.mock.calls.flat()).toEqual([
    'https://tidewright.example/kelp',
    'https://tidewright.example/maps',
    'mailto:maps@tidewright.example',
  ])
})

test('what would run as a script is no link', async () => {
  const href = 'javascript:alert(1)'
  const screen = await render(
    <>
      <Link href={href}>Read on</Link>
      <LinkButton href={href}>Visit</LinkButton>
    </>,
  )
  // Both anchors are still drawn, but without an `href` the browser has nothing to follow.
  expect(screen.container.querySelectorAll('a:not([href])')).toHaveLength(2)
})

test('a disabled link button is out of reach; a button that looks like a link answers to Enter', async () => {
  const onClick = vi.fn()
  const screen = await render(
    <>
      <LinkButton href="https://tidewright.example/maps" disabled>
        Maps
      </LinkButton>
      <ButtonLink onClick={onClick}>create a new account</ButtonLink>
    </>,
  )
  // The text sits in a span of its own, so the anchor is looked up from there.
  expect(screen.getByText('Maps').element().closest('a')).not.toHaveAttribute('href')
  await userEvent.tab()
  // A single Tab gets here, which shows that the disabled link was passed over.
  expect(document.activeElement).toBe(screen.getByText('create a new account').element())
  await userEvent.keyboard('{Enter}')
  // Exactly once: Enter must not count both as a key press and as a click.
  expect(onClick).toHaveBeenCalledOnce()
})
