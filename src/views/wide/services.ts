import type { TopicDatasets } from '../../ai/services/topic-datasets'

/** A page of a OneNote notebook lies in a section. One without `sectionId` is made. */
export interface OneNoteSection {
  sectionId?: string
  sectionName?: string
}

/** What only the website has. */
export interface WideServices {
  aiActions: {
    /** The whole article, where the cloud has translated only its beginning. */
    askTranslate(entryId: string, language: string): Promise<{ content: string }>
  }
  buffer: { askShareEntry(entryId: string): Promise<void> }
  /** What the user has uploaded. */
  files: {
    askFileUrl(fileId: string): Promise<string>
    askNameFile(fileId: string, name: string): Promise<void>
    askDeleteFile(fileId: string): Promise<void>
  }
  mltopicdatasets: TopicDatasets
  oneNote: {
    /** Whether OneNote is connected. Otherwise it begins to connect. */
    setUpSharing(): boolean
    askSections(): Promise<{ id: string; name: string }[]>
    /** The whole article, or only the passage that is selected, as HTML. */
    askSaveEntry(entryId: string, section: OneNoteSection, options: { selection?: string }): Promise<void>
  }
}

/** Returns nothing where the page has no such service. Controls that need it are not drawn then. */
export function findWideService<Name extends keyof WideServices>(name: Name): WideServices[Name] | undefined {
  const container: { service(name: string): unknown } = corvane
  return container.service(name) as WideServices[Name] | undefined
}
