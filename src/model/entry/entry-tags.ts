import { classifyStreamId } from '../stream/stream-id'
import type { Annotation, EntryCategory, EntryTag, Highlight } from './entry-json'
import { EntryState } from './entry-state'

/** The fields of a note or highlight that can be changed. */
export type AnnotationChanges = Pick<Annotation, 'comment' | 'highlight' | 'emailMentions' | 'slackMentions'>

const isGlobalBoard = ({ id }: EntryTag) => id.includes('tag/global.')

/** The boards and folders that hold an article, its notes and highlights. */
export class EntryTags extends EntryState {
  includesTag(boardId: string): boolean {
    return this.findTag(boardId) !== undefined
  }

  findTag(boardId: string): EntryTag | undefined {
    return this.jsonInfo.tags?.find(({ id }) => id === boardId)
  }

  findTagActionTimestamp(boardId: string): number | undefined {
    return this.findTag(boardId)?.actionTimestamp
  }

  addTag(tag: EntryTag) {
    if (this.includesTag(tag.id)) return
    this.jsonInfo.tags = [...(this.jsonInfo.tags ?? []), tag]
  }

  removeTag(boardId: string) {
    this.jsonInfo.tags = withoutFirst(this.jsonInfo.tags, boardId)
  }

  /** Whether the article is saved to Read later. */
  isQuicklisted(): boolean {
    return this.includesTag(this.getReadLaterId())
  }

  setQuicklisted(isQuicklisted: boolean) {
    const id = this.getReadLaterId()
    if (isQuicklisted) this.addTag({ id })
    else this.removeTag(id)
  }

  /**
   * Leaves out boards that every account has, such as Read later, unless asked for them. The board for the user's
   * feedback is never included.
   */
  listTags(withoutGlobal = true): EntryTag[] {
    return (this.jsonInfo.tags ?? []).filter(
      (tag) => !classifyStreamId(tag.id).isFeedback && !(withoutGlobal && isGlobalBoard(tag)),
    )
  }

  listPersonalTags(withoutGlobal = true): EntryTag[] {
    return this.listTags(withoutGlobal).filter(({ id }) => classifyStreamId(id).isPersonal)
  }

  listEnterpriseTags(): EntryTag[] {
    return this.listTags(false).filter(({ id }) => classifyStreamId(id).isEnterprise)
  }

  /** The label of the first board or folder, as a hashtag for posts about the article. */
  getDefaultTagOrCategory(): string | undefined {
    const { tags = [], categories = [] } = this.jsonInfo
    const folders = categories.filter(({ id }) => !classifyStreamId(id).isUncategorized)
    const label = [...tags, ...folders].find(({ label }) => label && !label.includes('global.'))?.label
    return label && `#${label.replaceAll(' ', '').toLowerCase()}`
  }

  listEnterpriseCollections(): EntryCategory[] {
    return this.listCollections().filter(({ id }) => id.startsWith('enterprise'))
  }

  listPersonalCollections(): EntryCategory[] {
    return this.listCollections().filter(({ id }) => id.startsWith('user'))
  }

  /** The folders that hold the article's source. */
  listCollections(): EntryCategory[] {
    return this.jsonInfo.categories ?? []
  }

  setCollections(folders: EntryCategory[]) {
    this.jsonInfo.categories = folders
  }

  listAnnotations(): Annotation[] {
    return this.jsonInfo.annotations ?? []
  }

  lookupAnnotation(annotationId: string): Annotation | undefined {
    return this.listAnnotations().find(({ id }) => id === annotationId)
  }

  /** The highlights whose author is known. */
  listHighlights(): Highlight[] {
    return this.listAnnotations().flatMap(({ authorUser, highlight }) =>
      highlight && authorUser ? [highlight] : [],
    )
  }

  addAnnotation(annotation: Annotation): Annotation {
    this.jsonInfo.annotations = [...this.listAnnotations(), annotation]
    return annotation
  }

  /** Clears the fields that are missing in the changes. */
  updateAnnotation(
    annotationId: string,
    { comment, highlight, emailMentions, slackMentions }: AnnotationChanges,
  ) {
    const annotation = this.lookupAnnotation(annotationId)
    if (!annotation) throw new Error('Annotation not found')
    Object.assign(annotation, { comment, highlight, emailMentions, slackMentions })
  }

  deleteAnnotation(annotationId: string) {
    this.jsonInfo.annotations = withoutFirst(this.jsonInfo.annotations, annotationId)
  }
}

function withoutFirst<Item extends { id: string }>(list: Item[] = [], id: string): Item[] {
  const place = list.findIndex((item) => item.id === id)
  return place < 0 ? list : list.toSpliced(place, 1)
}
