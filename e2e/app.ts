import { test as base, expect, type Locator, type Page } from '@playwright/test'
import type { Fault } from '../local/cloud/faults'
import type { OpenedWorld } from '../local/cloud/resources/local'

type Person = keyof OpenedWorld['sessions']

interface Place {
  x: number
  y: number
}

/** The app in a world of its own, and the phone around it. */
export class App {
  readonly page: Page
  private readonly world: OpenedWorld

  constructor(page: Page, world: OpenedWorld) {
    this.page = page
    this.world = world
  }

  /** The same world on another phone. */
  on(page: Page) {
    return new App(page, this.world)
  }

  /** Opens the app as somebody of the world's cast, or signed out. */
  async start(person?: Person, changes: Partial<OpenedWorld['sessions'][Person]> = {}) {
    const session = person ? JSON.stringify({ ...this.world.sessions[person], ...changes }) : ''
    // Any page of this origin will do to fill its storage.
    await this.page.goto('/cloud/local/settings.js')
    await this.page.evaluate((text) => localStorage.setItem('phone.session', text), session)
    await this.page.goto('/')
  }

  /** The cloud misbehaves like this from now on; without faults it is well again. */
  async misbehave(...faults: Fault[]) {
    const token = this.world.sessions.admin.tandroToken
    await this.page.request.put('/cloud/local/faults', {
      data: faults,
      headers: { authorization: `Bearer ${token}` },
    })
  }

  async arrive(title: string) {
    await expect(this.page.getByRole('heading', { name: title, exact: true }).last()).toBeVisible()
    await this.waitForPage()
  }

  /** Until a page has come in, it drops taps. */
  private async waitForPage() {
    await this.page.waitForFunction(() => {
      const { activeTabId = '', tabPages } = corvane.service('tabsManager').getState()
      return tabPages[activeTabId]?.at(-1)?.pageData.state === 'open'
    })
  }

  /** Opens an article over the page that is there. */
  async openArticle(entryId: string) {
    await expect(this.page.locator('.MobileTabBar')).toBeVisible()
    await this.page.evaluate((id) => {
      void corvane.service('tabsManager').askOpenNewPage(`entry/${encodeURIComponent(id)}`)
    }, entryId)
    await expect(this.page.locator('.entryBody')).not.toBeEmpty()
    await this.waitForPage()
  }

  /** One finger, sideways. */
  swipe(y: number, start: number, end: number) {
    return this.drag({ x: start, y }, { x: end, y })
  }

  /** One finger, in steps as small as those of a hand. */
  async drag(start: Place, end: Place) {
    const devTools = await this.page.context().newCDPSession(this.page)
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Place[]) =>
      devTools.send('Input.dispatchTouchEvent', { type, touchPoints })
    const [width, height] = [end.x - start.x, end.y - start.y]
    const steps = Math.ceil(Math.hypot(width, height) / 15)
    await touch('touchStart', start)
    for (let step = 1; step <= steps; step++) {
      const part = step / steps
      await touch('touchMove', { x: start.x + part * width, y: start.y + part * height })
    }
    await touch('touchEnd')
  }

  tab(name: 'More' | 'Read later' | 'Start' | 'Discover' | 'Search') {
    return this.page.locator('.MobileTabBar').getByRole('button', { name })
  }
}

/** Two taps closer in time are one double tap to the app. People look where to tap next. */
const LOOK = 350

export const test = base.extend<{ app: App }>({
  page: async ({ page }, use) => {
    const locators: Pick<Locator, 'tap'> = Object.getPrototypeOf(page.locator('html'))
    const { tap } = locators
    let lastTap = 0
    locators.tap = async function (this: Locator, options) {
      await page.waitForTimeout(Math.max(0, lastTap + LOOK - Date.now()))
      await tap.call(this, options)
      lastTap = Date.now()
    }
    await use(page)
    locators.tap = tap
  },
  app: async ({ page }, use) => {
    const answer = await page.request.post('/cloud/local/worlds')
    await use(new App(page, await answer.json()))
  },
})

/** The topmost one of that name, on a page or in a drawer. */
export function findButton(page: Page, name: string) {
  return page.locator('.TabsContainer, #drawer-container').getByRole('button', { name, exact: true }).last()
}
