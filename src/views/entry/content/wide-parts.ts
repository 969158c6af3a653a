import { rename } from './name-parts'

const wide = '.ArticleBody__wide, .rarozare-table, pre'

/** Lets tables and code scroll by themselves where they are wider than the text: by keyboard, too. */
export function holdWideParts(article: ParentNode) {
  for (const table of article.querySelectorAll('table')) {
    if (table.parentElement?.closest('table, .rarozare-table')) continue
    if (isPost(table)) {
      const parts = table.querySelectorAll(':scope > *, :scope > * > tr, :scope > * > tr > *')
      for (const part of [table, ...parts]) rename(part, 'div')
      continue
    }
    const holder = document.createElement('div')
    holder.className = 'ArticleBody__wide'
    table.replaceWith(holder)
    holder.append(table)
    for (const { cells } of holder.querySelectorAll('tr')) {
      for (const cell of cells) if (isBesideOther(cell)) cell.classList.add('ArticleBody__table-cell')
    }
  }
  for (const part of article.querySelectorAll<HTMLElement>(wide)) {
    Object.assign(part, { role: 'region', tabIndex: 0, ariaLabel: part.tagName === 'PRE' ? 'Code' : 'Table' })
  }
}

/** Of two cells with a table each, such as those of statistics. With less room these would lie over one another. */
function isBesideOther(cell: Element): boolean {
  const others = [cell.previousElementSibling, cell.nextElementSibling]
  return holdsTableOnly(cell) && others.some((other) => other && holdsTableOnly(other))
}

function holdsTableOnly(cell: Element): boolean {
  const nodes = [...cell.childNodes].filter((node) => !(node instanceof Text && !node.data.trim()))
  return nodes.length === 1 && nodes[0] instanceof HTMLTableElement
}

/** A picture and its words, which some feeds put beside each other. On a phone they come below each other. */
function isPost({ rows }: HTMLTableElement): boolean {
  const [row, ...others] = rows
  const cells = [...(row?.cells ?? [])]
  if (cells.length !== 2 || others.length > 0) return false
  const [picture, ...words] = cells.filter((cell) => !cell.textContent.trim())
  return Boolean(picture?.querySelector('img')) && words.length === 0
}

/** Whether a letter that is wider than the page can still follow the finger. Where it can't, the finger is for others. */
export function movesLetter(target: EventTarget | null, dx: number): boolean {
  const letter = target instanceof Element && target.closest('.MobileFullEntry__newsletter-body')
  if (!letter) return false
  const room = letter.scrollWidth - letter.clientWidth
  // From right to left, it starts at its right end and counts down from 0.
  const start = getComputedStyle(letter).direction === 'rtl' ? -room : 0
  const passed = letter.scrollLeft - start
  return dx > 0 ? passed >= 1 : room - passed >= 1
}

/** Whether a finger there moves a table, code or a formula sideways. It belongs to no gesture then. */
export function scrollsSideways(target: EventTarget | null): boolean {
  const part = target instanceof Element && target.closest(`${wide}, math`)
  return Boolean(part && part.scrollWidth > part.clientWidth)
}
