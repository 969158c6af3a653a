import { readdirSync, readFileSync } from 'node:fs'
import { basename } from 'node:path'

/** An article as it was written. */
export interface ArticleText {
  /** Name of its file, which is that of its source. */
  source: string
  title: string
  /** The lines between title and text, such as `author: Ines Alder`. */
  details: Record<string, string>
  paragraphs: string[]
}

/**
 * Reads the texts beside this file, once: every world shares them. A title in brackets holds the standing
 * paragraphs of a column; each article of the column takes one or two of them along.
 */
export function readArticleTexts(): ArticleText[] {
  const folder = new URL('.', import.meta.url)
  const files = readdirSync(folder).filter((name) => name.endsWith('.md'))
  return files.flatMap((name) => {
    const written = readFileSync(new URL(name, folder), 'utf8')
      .split(/^# /m)
      .slice(1)
      .map((text) => parseArticle(basename(name, '.md'), text))
    const isColumn = ({ title }: ArticleText) => title.startsWith('[')
    const columns = new Map(
      written.filter(isColumn).map(({ title, paragraphs }) => [title.slice(1, -1), paragraphs]),
    )
    return fillColumns(
      written.filter((article) => !isColumn(article)),
      columns,
    )
  })
}

function parseArticle(source: string, text: string): ArticleText {
  const [title = '', first = '', ...others] = text.trim().split(/\n{2,}/)
  const lines = first.split('\n').map((line) => /^([a-z]+): (.+)$/.exec(line))
  if (lines.includes(null)) return { source, title, details: {}, paragraphs: [first, ...others] }
  const details = Object.fromEntries(lines.map((line) => [line?.[1], line?.[2]]))
  return { source, title, details, paragraphs: others }
}

function fillColumns(articles: ArticleText[], columns: Map<string, string[]>): ArticleText[] {
  const used = new Map<string, number>()
  return articles.map((article) => {
    const column = article.details.column ?? ''
    const standing = columns.get(column)
    if (!standing) return article
    const turn = used.get(column) ?? 0
    used.set(column, turn + 1)
    // An even paragraph and an odd one, in ever new pairs, so that neighbours have none in common.
    const even = (turn * 2) % standing.length
    const odd = (even + 1 + 2 * Math.floor((turn * 2) / standing.length)) % standing.length
    const added = [even, odd].slice(0, turn % 3 === 2 ? 1 : 2).map((number) => standing[number] ?? '')
    return { ...article, paragraphs: [...article.paragraphs, ...added] }
  })
}
