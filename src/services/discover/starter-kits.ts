import { Observable } from '../../core/base/observable'
import {
  type IndustryKey,
  industryCollectionIds,
  industryLibraries,
  libraryCollectionIds,
} from '../../model/industries/industries'
import type { LibraryCollection } from './libraries'

/** A folder of sources for an industry, ready to be followed. */
export interface StarterKit extends LibraryCollection {
  starterKitName: IndustryKey
  /** Of its sources, those whose icons stand for the whole kit. */
  faviconFeedIds: string[]
}

/** Ready-made folders by industry. */
export class StarterKits extends Observable {
  /** In the order of the industries, without those that have none. */
  async askStarterKits(industries: readonly IndustryKey[]): Promise<StarterKit[]> {
    const names = new Set(industries.map((industry) => industryLibraries[industry]))
    const service = corvane.service('libraries')
    const libraries = await Promise.all([...names].map((name) => service.askLibrary(name)))
    const folders = new Map(
      libraries.flatMap(({ collections }) => collections).map((folder) => [folder.id, folder]),
    )
    return industries.flatMap((industry) => {
      const kit = folders.get(industryCollectionIds[industry])
      if (!kit) return []
      const showcase = folders.get(libraryCollectionIds[industryLibraries[industry]])
      const shown = new Set(showcase?.feeds.map(({ id }) => id))
      const faviconFeedIds = kit.feeds.map(({ id }) => id).filter((id) => shown.has(id))
      return { ...kit, starterKitName: industry, faviconFeedIds }
    })
  }
}
