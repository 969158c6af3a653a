/*
 * Picks one linked article and writes its findings, picture and content into the entry itself,
 * then returns the title, source and author to show as traits. The constructor of `JSONEntry` runs
 * this before its base classes get the record, so they see the merged state.
 */
import { uniqueBy } from '../unique-by'
import { readAuthors } from './author-names'
import type { EntryJson, LinkedArticle } from './entry-json'
import type { EntryMetadata } from './entry-metadata'

type LinkedArticleTraits = Pick<
  EntryMetadata,
  'hasLinkedArticle' | 'substitutedAuthor' | 'substitutedSourceTitle' | 'substitutedTitle'
>

/** The linked article that the AI has found most in; of equals the first. */
export function pickRichestLinkedArticle(articles: readonly LinkedArticle[] = []): LinkedArticle | undefined {
  // Sorting a copy leaves `entry.linked` in its order, and since the sort is stable, equals stay
  // as they were.
  return articles.toSorted((one, other) => countFindings(other) - countFindings(one))[0]
}

function countFindings({ commonTopics = [], entities = [], indicatorsOfCompromise }: LinkedArticle): number {
  return commonTopics.length + entities.length + (indicatorsOfCompromise?.mentions?.length ?? 0)
}

/** Shows the linked article in place of the post about it; what the AI has found in either counts for both. */
export function showLinkedArticle(entry: EntryJson): LinkedArticleTraits {
  const article = pickRichestLinkedArticle(entry.linked)
  if (!article) return { hasLinkedArticle: false }
  mergeLinkedArticle(entry, article)
  entry.visual = article.visual ?? entry.visual
  // `||` also passes over empty strings, so an article without text leaves the entry's full
  // content in place.
  entry.fullContent = article.content?.content || article.fullContent || entry.fullContent
  return {
    hasLinkedArticle: true,
    substitutedTitle: article.title || undefined,
    substitutedSourceTitle: article.origin?.title || undefined,
    substitutedAuthor: readAuthors(article.author),
  }
}

export function mergeLinkedArticle(entry: EntryJson, article: LinkedArticle) {
  const { entities, commonTopics, clusters, indicatorsOfCompromise } = article

  if (entities) {
    // `uniqueBy` keeps the first of equal ids, so the order decides: entities the text is about,
    // then the article's, then the post's.
    const all = [...entities, ...(entry.entities ?? [])]
    const isAbout = ({ salienceLevel }: (typeof all)[number]) => salienceLevel === 'about'
    const aboutFirst = [...all.filter(isAbout), ...all.filter((entity) => !isAbout(entity))]
    entry.entities = uniqueBy(aboutFirst, ({ id }) => id)
  }
  if (commonTopics) {
    entry.commonTopics = uniqueBy([...commonTopics, ...(entry.commonTopics ?? [])], ({ id }) => id)
  }
  if (clusters) entry.clusters = uniqueBy([...clusters, ...(entry.clusters ?? [])], ({ id }) => id)
  if (indicatorsOfCompromise) entry.indicatorsOfCompromise = indicatorsOfCompromise

  // From here on the entry's own value wins, and the article only fills gaps.
  entry.featuredMeme ??= article.featuredMeme
  entry.attackNavigator ??= article.attackNavigator
  entry.procedures ??= article.procedures
}
