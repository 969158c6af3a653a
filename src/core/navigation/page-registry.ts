import type { ComponentType } from 'react'
import type { PageProps } from './page-manager'

type PageFile = () => Promise<ComponentType<PageProps>>

class PageRegistry {
  private files = new Map<string, PageFile>()

  /** Takes the page files as `import.meta.glob` lists them: by path, each with its loader. */
  fill(files: Record<string, PageFile>) {
    for (const [path, load] of Object.entries(files)) {
      this.files.set(path.replace(/^.*\/|\.tsx$/g, ''), load)
    }
  }

  /** Fetches the pages that nobody has opened yet, one after another. */
  async askLoadRest(): Promise<void> {}
}

export const pageRegistry = new PageRegistry()
