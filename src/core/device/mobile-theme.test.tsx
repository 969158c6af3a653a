import { afterEach, beforeEach, expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../base/fake-services.testing'
import { MobileTheme } from './mobile-theme'
import { useMobileTheme } from './use-mobile-theme'

let phoneTheme: 'white' | 'black'
let displayMode: string
let chosen: Record<string, string>
let mobileTheme: MobileTheme
let app: HTMLElement

function Picture() {
  const theme = useMobileTheme()
  // The class is read while rendering, so the text also shows whether the class had changed before
  // views were told.
  return <p>{`${theme} on ${app.className}`}</p>
}

beforeEach(() => {
  app = document.createElement('main')
  app.id = 'app'
  document.body.append(app)
  phoneTheme = 'white'
  displayMode = 'phone'
  chosen = { 'theme.mobile': 'auto', entryFontFamily: 'merriweather', tandro_text_size: 'medium' }
  globalThis.standIns = {
    Theme: {
      // Plays the phone's part: 'auto' becomes the phone's own theme, a definite choice comes back
      // unchanged.
      setTheme: async ({ theme }: { theme: string }) => ({ theme: theme === 'auto' ? phoneTheme : theme }),
    },
  }
  mobileTheme = new MobileTheme()
  fakeServices({
    mobileTheme,
    preferences: {
      getPreference: (name) => chosen[name],
      setPreference(name, value) {
        chosen[name] = String(value)
        // Without this event the service would not notice that a preference was written.
        corvane.service('preferences').fire('onPreferenceChanged', name, value)
      },
    },
    resize: { getDisplayMode: () => displayMode },
    tabsManager: {},
  })
  mobileTheme.load()
})

afterEach(() => app.remove())

test('views hear of another theme when the screen already shows it', async () => {
  corvane.service('preferences').fire('onPreferencesReady')
  await expect.poll(() => app.className).toBe('theme--day')
  const screen = await render(<Picture />)

  phoneTheme = 'black'
  // The choice is still 'auto', so coming back to the foreground makes the service ask for the
  // phone's theme again.
  corvane.service('tabsManager').fire('onAppStateChange', true)
  await expect.element(screen.getByText('black on theme--night')).toBeVisible()
  mobileTheme.setTheme('white')
  await expect.element(screen.getByText('white on theme--day')).toBeVisible()
})

// The sums are 16 + 0, 16 + 4 and 18 - 1.
test.each([
  { mode: 'phone', size: 'medium', pixels: '16px' },
  { mode: 'phone', size: 'extra-large', pixels: '20px' },
  { mode: 'tablet', size: 'small', pixels: '17px' },
])('$size text on a $mode is $pixels', ({ mode, size, pixels }) => {
  // Must come before the preference is written, since the size is worked out during that write.
  displayMode = mode
  corvane.service('preferences').setPreference('tandro_text_size', size as 'small')
  expect(document.documentElement.style.fontSize).toBe(pixels)
})

test('the reader has one font at a time', () => {
  for (const font of ['inter', 'opendyslexic'] as const) {
    corvane.service('preferences').setPreference('entryFontFamily', font)
    expect(document.documentElement.className).toBe(font)
  }
})
