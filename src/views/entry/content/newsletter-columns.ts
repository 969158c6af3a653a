import { isBlank } from './page-rhythm'

/** In px. The stars of a survey and the like stay as large as this. */
export const SIGN = 16
/** Cells below this width, in px, are margins or hold signs. */
const NARROW = 50
/** Cells below this width are one of several columns. */
const COLUMN = 350
/** In letters. Longer texts need a line of their own, or several. */
const LINE = 25

/** That of the text. It follows the phone when it turns. */
export const fullWidth = 'var(--column)'

type Rows = HTMLCollectionOf<HTMLTableRowElement>

/** What stands beside each other in an e-mail comes below each other, unless it is a real table or fits on one line. */
export function stackColumns(root: ParentNode, maxWidth: number) {
  // The inner tables first: stacking an outer one removes all widths within it.
  for (const table of [...root.querySelectorAll('table')].reverse()) {
    const { rows } = table
    const stacked = haveHeadings(rows) ? [] : [...rows].filter(holdsColumns)
    if (stacked.length > 0) table.classList.add('ArticleBody__stack')
    for (const { cells } of stacked) stack(cells, maxWidth)
    if (!areMenu(rows)) continue
    for (const item of rows[0]?.cells ?? []) {
      item.classList.add('ArticleBody__item')
      dropWidth(item)
    }
  }
  const divisions = [...root.querySelectorAll<HTMLElement>('div:not(:only-child)')].filter(
    (division) => division.style.display === 'inline-block' && isColumn(division) && needsLines(division),
  )
  stack(divisions.reverse(), maxWidth)
  stack([...root.querySelectorAll('table')].filter(isFloatingColumn).reverse(), maxWidth)
}

/** Floating tables have a part of the width each, as "49%", to stand beside each other. */
function isFloatingColumn(table: HTMLTableElement): boolean {
  const isBesideTable = [table.previousElementSibling, table.nextElementSibling].some(
    (other) => other instanceof HTMLTableElement,
  )
  const isFloating = /left|right/.test(`${table.align} ${table.style.float}`)
  return isBesideTable && isFloating && getShare(table) <= 60 && needsLines(table)
}

/** Orders, tickets and timetables begin with a row of short words, one for each column. */
function haveHeadings([first, ...others]: Rows): boolean {
  const headings = [...(first?.cells ?? [])]
  return (
    headings.length > 1 &&
    headings.every((heading) => holdsSomething(heading) && !needsLines(heading)) &&
    others.some(({ cells }) => cells.length === headings.length)
  )
}

function holdsColumns(row: HTMLTableRowElement): boolean {
  const cells = [...row.cells].filter((cell) => getWidth(cell) >= NARROW && holdsSomething(cell))
  const [first, ...others] = cells
  const length = measureText(row)
  // Figures and the like have room on a phone, and pictures give way to each other.
  if (!first || length < 2 || (length < 40 && listPictures(row).length === 0)) return false
  // Below its product, a price would seem to be that of the next one.
  if (cells.some(isPrice) && cells.some((cell) => measureText(cell) >= LINE)) return false
  // Without declared widths, a single text stands beside a sign or a word.
  const isDivided = others.some(isColumn) || cells.some(isWide)
  return others.length > 0 && cells.filter(needsLines).length > (isDivided ? 0 : 1)
}

/** Short words that are alone in their table may take several lines. */
function areMenu(rows: Rows): boolean {
  const [row] = rows
  if (!row || rows.length > 1 || row.cells.length < 4) return false
  return measureText(row) >= 40 && ![...row.cells].some(needsLines)
}

function stack(columns: Iterable<HTMLElement>, maxWidth: number) {
  for (const column of columns) {
    column.classList.add('ArticleBody__column')
    // Columns with `display: none` are meant for wide screens, and stay hidden.
    if (column.style.display !== 'none') column.style.display = ''
    column.style.float = ''
    for (const part of [column, ...column.querySelectorAll<HTMLElement>('table, td, th, div')])
      dropWidth(part)
    // Larger pictures filled their column, and now fill the page. An upright one would fill the screen.
    for (const image of listPictures(column)) {
      const [width, height] = [getDeclaredWidth(image), Number(image.getAttribute('height'))]
      if (width) image.style.width = width > 0.4 * maxWidth && height <= 1.2 * width ? fullWidth : ''
    }
  }
}

export function isStacked(cell: Element): boolean {
  return cell.matches('.ArticleBody__column')
}

/** Whether nothing stands beside the table, nor beside anything in it. */
export function standsAlone(table: HTMLTableElement): boolean {
  const isBesideOthers = table.closest(':is(td, th):not(:only-child, .ArticleBody__column)') !== null
  return (
    !isBesideOthers && [...table.rows].every(({ cells }) => cells.length < 2 || [...cells].every(isStacked))
  )
}

/** Removes columns that are empty in all rows, and only make room between the others or beside them. */
export function removeSpacers(root: ParentNode, removeEmptyTrNodes = false) {
  markRoom(root)
  for (const { rows } of root.querySelectorAll('table')) {
    for (const column of listColumns(rows)) {
      if (column.some((cell) => holdsSomething(cell) || holdsSign(cell))) continue
      const isSpacer =
        column.some(isRoom) || column.every((cell) => isBlank(cell) && !cell.matches(':only-child'))
      for (const cell of column) {
        if (isSpacer || (removeEmptyTrNodes && !cell.hasChildNodes())) removeCell(cell)
      }
    }
    fitSpans(rows)
  }
}

/** Other clients leave these cells out. So passages are counted without their blanks, also where they stay here. */
function markRoom(root: ParentNode) {
  for (const { cells } of root.querySelectorAll('tr')) {
    let most = NARROW
    for (const cell of cells) {
      const isNarrow = cell.matches('td') && getWidth(cell) < most
      if (isNarrow && !holdsSomething(cell)) cell.classList.add('ArticleBody__room')
      else most = COLUMN
    }
  }
}

function isRoom(cell: Element): boolean {
  return cell.matches('.ArticleBody__room')
}

/** Its blanks stay where they count: in one text, because thousands would hold up the browser. */
function removeCell(cell: Element) {
  const blanks = isRoom(cell) ? '' : ' '.repeat(cell.textContent.length)
  const { previousSibling } = cell
  if (previousSibling instanceof Text) previousSibling.data += blanks
  else if (blanks) cell.before(blanks)
  cell.remove()
}

/** Rows with fewer cells than others have columns of their own. */
function listColumns(rows: Rows): HTMLTableCellElement[][] {
  const columns = new Map<string, HTMLTableCellElement[]>()
  for (const { cells } of rows) {
    for (const [number, cell] of [...cells].entries()) {
      const place = `${number} of ${cells.length}`
      const column = columns.get(place)
      if (column) column.push(cell)
      else columns.set(place, [cell])
    }
  }
  return [...columns.values()]
}

/** A cell that still spanned what has gone would push those after it aside. One that is left alone has the whole row. */
function fitSpans(rows: Rows) {
  const count = [...rows].reduce((most, { cells }) => Math.max(most, cells.length), 0)
  for (const { cells } of rows) {
    const most = count - cells.length + 1
    for (const cell of cells) if (cell.colSpan > most || cells.length === 1) cell.colSpan = most
  }
}

function holdsSomething(element: Element): boolean {
  return /[\p{L}\p{N}\p{P}\p{S}]/u.test(element.textContent) || listPictures(element).length > 0
}

/** A small picture that is a link or stands beside words. Others are the corners and edges of a band. */
function holdsSign(cell: HTMLTableCellElement): boolean {
  const images = [...cell.querySelectorAll('img')].filter((image) =>
    ['width', 'height'].every((side) => Number.parseFloat(image.getAttribute(side) ?? '') >= SIGN),
  )
  if (images.length === 0) return false
  return /\S/.test(cell.parentElement?.textContent ?? '') || images.some((image) => image.closest('a'))
}

/** Leaves out small ones, such as lines and the logos of social networks. */
function listPictures(element: Element): HTMLImageElement[] {
  return [...element.querySelectorAll('img')].filter((image) =>
    ['width', 'height'].every((side) => !(Number.parseFloat(image.getAttribute(side) ?? '') <= 75)),
  )
}

function isColumn(element: HTMLElement): boolean {
  return getWidth(element) < COLUMN || getShare(element) <= 60
}

function isWide(cell: HTMLElement): boolean {
  return (getDeclaredWidth(cell) ?? 0) >= COLUMN
}

export function isPrice(cell: Element): boolean {
  const text = cell.textContent.trim()
  return text.length < 16 && /\p{Sc}|\d[.,]\d\d\b/u.test(text)
}

/** More than a few words or a sign. */
function needsLines(element: Element): boolean {
  return measureText(element) >= LINE || listPictures(element).length > 0
}

export function measureText(element: Element): number {
  return element.textContent.replace(/\s+/g, ' ').length
}

function getWidth(cell: HTMLElement): number {
  return getDeclaredWidth(cell) ?? Number.POSITIVE_INFINITY
}

/** In per cent of the room that there is. */
function getShare(cell: HTMLElement): number {
  const declared = [cell.style.width, cell.getAttribute('width') ?? ''].find((width) => width.endsWith('%'))
  return declared ? Number.parseFloat(declared) : 100
}

/** In px. A part of the room that there is, as "50%", is no width. */
export function getDeclaredWidth(element: HTMLElement): number | undefined {
  const declarations = [element.getAttribute('width') ?? '', element.style.width]
  for (const declaration of declarations) {
    const width = declaration.includes('%') ? 0 : Number.parseFloat(declaration)
    if (width) return width
  }
  return undefined
}

export function dropWidth(element: HTMLElement) {
  element.removeAttribute('width')
  element.style.width = ''
}
