import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { IndustryKey } from '../../model/industries/industries'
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
    return unbuilt(industries)
  }
}
