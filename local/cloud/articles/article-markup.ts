/** The HTML of one block of an article: a few signs of Markdown, and pictures as `![caption](scene)`, whose attributes `picture` knows. */
export function toHtml(block: string, picture: (scene: string, caption: string) => string): string {
  // The picture must be the whole block; otherwise the empty list leaves `scene` undefined and the
  // rules for text below take over.
  const [, caption = '', scene] = /^!\[(.+)\]\((\w+)\)$/.exec(block) ?? []
  if (scene) {
    return `<figure><img ${picture(scene, caption)}><figcaption>${inlineHtml(caption)}</figcaption></figure>`
  }
  if (block.startsWith('## ')) return `<h2>${inlineHtml(block.slice(3))}</h2>`
  if (block.startsWith('### ')) return `<h3>${inlineHtml(block.slice(4))}</h3>`
  if (block.startsWith('> ')) return `<blockquote><p>${inlineHtml(block.slice(2))}</p></blockquote>`

  // The first line alone decides: a block that opens with `2. ` becomes a paragraph, while later
  // items may carry any number.
  const [, marker] = /^(-|1\.) /.exec(block) ?? []
  if (!marker) return `<p>${inlineHtml(block).replaceAll('\n', '<br>')}</p>`
  const items = block.split('\n').map((line) => `<li>${inlineHtml(line.replace(/^(-|\d+\.) /, ''))}</li>`)
  const list = marker === '-' ? 'ul' : 'ol'
  return `<${list}>${items.join('')}</${list}>`
}

function inlineHtml(text: string): string {
  // Escaping comes first, or it would turn the tags added here into visible text.
  return escapeHtml(text)
    .replace(/\[(.+?)\]\((.+?)\)/g, '<a href="$2">$1</a>')
    .replace(/\*\*(.+?)\*\*/g, '<strong>$1</strong>')
    .replace(emphasis, '<em>$1</em>')
}

/** Names of files may hold the sign, too. */
const emphasis = /(?<!\w)_(.+?)_(?!\w)/g

export function toPlainText(block: string): string {
  return block
    .replace(/\[(.+?)\]\(.+?\)/g, '$1')
    .replaceAll('**', '')
    .replace(emphasis, '$1')
}

export function escapeHtml(text: string): string {
  // The ampersand goes first: after the others, a less-than sign would end as `&amp;lt;`.
  return text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;')
}
