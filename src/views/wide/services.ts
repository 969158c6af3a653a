import type { TopicDatasets } from '../../ai/services/topic-datasets'

/** The section of a OneNote notebook in which a page is saved. Without a `sectionId`, a new section is created. */
export interface OneNoteSection {
  sectionId?: string
  sectionName?: string
}

/** Services that only the website has. */
export interface WideServices {
  aiActions: {
    /** Translates the whole article, if the cloud has only translated its beginning. */
    askTranslate(entryId: string, language: string): Promise<{ content: string }>
  }
  buffer: { askShareEntry(entryId: string): Promise<void> }
  /** The files that the user has uploaded. */
  files: {
    askFileUrl(fileId: string): Promise<string>
    askNameFile(fileId: string, name: string): Promise<void>
    askDeleteFile(fileId: string): Promise<void>
  }
  mltopicdatasets: TopicDatasets
  oneNote: {
    /** Returns whether OneNote is connected. If it isn't, this starts to connect it. */
    setUpSharing(): boolean
    askSections(): Promise<{ id: string; name: string }[]>
    /** Saves the whole article, or only the selected passage, which is HTML. */
    askSaveEntry(entryId: string, section: OneNoteSection, options: { selection?: string }): Promise<void>
  }
}

/** Returns nothing when the page has no such service. Controls that need it are then not rendered. */
export function findWideService<Name extends keyof WideServices>(name: Name): WideServices[Name] | undefined {
  const container: { service(name: string): unknown } = corvane
  return container.service(name) as WideServices[Name] | undefined
}
