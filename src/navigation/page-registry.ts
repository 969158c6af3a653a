import type { ComponentType } from 'react'
import { untilIdle } from '../core/base/quiet'
import type { PageProps } from './page-manager'

export type PageComponent = ComponentType<PageProps>

type PageLoader = () => Promise<PageComponent>

/** The app's pages by the type that their routes name. Each one's file is fetched when it is first needed. */
class PageRegistry {
  private readonly loaders = new Map<string, PageLoader>()
  private readonly pages = new Map<string, Promise<PageComponent>>()
  /** The errors of files that could not be fetched, by page. Their messages hold the file's address. */
  private readonly failures = new Map<string, string>()

  /** Takes the files of the pages as `import.meta.glob` lists them: by path, each with its loader. */
  fill(files: Record<string, PageLoader>) {
    for (const [path, load] of Object.entries(files)) {
      this.loaders.set(path.replace(/^.*\/|\.tsx$/g, ''), load)
    }
  }

  has(type: string): boolean {
    return this.loaders.has(getPageName(type))
  }

  /** A page whose file could not be fetched is fetched again the next time. */
  askPage(type: string): Promise<PageComponent> {
    return this.askPageByName(getPageName(type))
  }

  /** Fetches all other pages one by one, whenever the app has nothing better to do. */
  async askOtherPages(): Promise<void> {
    for (const name of this.loaders.keys()) {
      await untilIdle()
      try {
        await this.askPageByName(name)
      } catch {
        // No connection, most likely. A page that is opened later is fetched then.
        return
      }
    }
  }

  /** The browser never again asks for a script that it could not fetch, unless it has another address. */
  private async loadAgain(load: PageLoader, failure: string): Promise<PageComponent> {
    if (failure.includes('.css')) {
      await fetchMissingStyles()
      return load().catch((error) => this.loadAgain(load, String(error)))
    }
    const address = /https?:\S+/.exec(failure)?.[0]
    if (!address) return load()
    const url = new URL(address)
    url.searchParams.set('again', String(Date.now()))
    return import(/* @vite-ignore */ url.href).then((file) => file.default)
  }

  private async askPageByName(name: string): Promise<PageComponent> {
    const load = this.loaders.get(name)
    if (!load) throw new Error(`Page not found:${name}`)

    const failure = this.failures.get(name)
    const page = this.pages.get(name) ?? (failure ? this.loadAgain(load, failure) : load())
    this.pages.set(name, page)
    try {
      return await page
    } catch (error) {
      this.pages.delete(name)
      this.failures.set(name, String(error))
      throw new Error('The page could not be fetched. Please try again.', { cause: error })
    }
  }
}

export const pageRegistry = new PageRegistry()

function getPageName(type: string) {
  return `${type.charAt(0).toUpperCase()}${type.slice(1)}Page`
}

/** Nor does the bundler's loader ask again for a style sheet: the page would come without its styles. */
async function fetchMissingStyles() {
  const links = document.querySelectorAll<HTMLLinkElement>('link[rel="stylesheet"]')
  const missing = [...links].filter(({ sheet }) => !sheet)
  const fetches = missing.map((link) => {
    const again = link.cloneNode() as HTMLLinkElement
    const fetched = new Promise((resolve, reject) => {
      again.onload = resolve
      again.onerror = () => reject(new Error(`No style sheet: ${again.href}`))
    })
    // The old one may only have been slow, and another page may wait for its events.
    for (const outcome of ['load', 'error']) {
      again.addEventListener(outcome, () => link.dispatchEvent(new Event(outcome)))
    }
    link.replaceWith(again)
    return fetched
  })
  await Promise.all(fetches)
}
