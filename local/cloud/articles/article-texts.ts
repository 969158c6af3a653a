import { readdirSync, readFileSync } from 'node:fs'
import { basename } from 'node:path'

/** An article as it was written. */
export interface ArticleText {
  /** That of its file, unless it says so itself. */
  source: string
  title: string
  /** The lines between title and text, such as `author: Ines Alder`. */
  details: Record<string, string>
  /** Paragraphs, headings, lists and pictures. */
  blocks: string[]
}

/** Reads the texts beside and below this file, once: every world shares them. */
export function readArticleTexts(): ArticleText[] {
  const folder = new URL('.', import.meta.url)
  const files = readdirSync(folder, { encoding: 'utf8', recursive: true }).filter((name) =>
    name.endsWith('.md'),
  )
  return files.sort().flatMap((name) =>
    readFileSync(new URL(name, folder), 'utf8')
      .split(/^# /m)
      .slice(1)
      .map((text) => parseArticle(basename(name, '.md'), text)),
  )
}

function parseArticle(source: string, text: string): ArticleText {
  const [title = '', first = '', ...blocks] = text.trim().split(/\n{2,}/)
  const details = first.split('\n').map((line) => {
    const [, name = '', value = ''] = /^([a-z]+): (.+)$/.exec(line) ?? []
    if (!name) throw new Error(`${source}.md, ${title}: not a detail: ${line}`)
    return [name, value]
  })
  const named = Object.fromEntries(details)
  return { source: named.source ?? source, title, details: named, blocks }
}

/** Neither a heading nor a list nor a picture, and no label in bold. */
export function isProse(block: string): boolean {
  return !/^(#|>|-|1\.|!|\*\*)/.test(block)
}
