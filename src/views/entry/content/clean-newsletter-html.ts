/** Cells below this width, in px, are margins or hold signs. */
const NARROW = 50
/** Cells below this width are one of several columns. */
const COLUMN = 350

/** Its width follows the phone when it turns. */
const column = 'var(--column)'

interface CellOptions {
  maxWidth: number
  /** Takes away the columns and margins that only make room at the sides. */
  removeLeftRightSpacing?: boolean
}

interface NewsletterOptions extends CellOptions {
  removeEmptyTrNodes?: boolean
}

/** Lays the columns of an e-mail under each other, and gives it the reader's font and colours. */
export function cleanNewsletterHtml(root: ParentNode, options: NewsletterOptions) {
  removeSpacers(root, options.removeEmptyTrNodes)
  // The inner rows first: stacking an outer one removes all widths within it.
  for (const row of [...root.querySelectorAll('tr')].reverse()) {
    if (holdsColumns(row)) stackColumns(row.cells)
  }
  const divisions = [...root.querySelectorAll<HTMLElement>('div:not(:only-child)')].filter(
    (division) => division.style.display === 'inline-block' && isColumn(division) && needsLines(division),
  )
  stackColumns(divisions.reverse())
  for (const image of root.querySelectorAll('img')) {
    const cell = image.closest('td')
    const isAmongCells = cell?.parentElement?.childElementCount !== 1
    if (cell && !isStacked(cell) && isAmongCells && getDeclaredWidth(image) === undefined) {
      setWidth(image, Math.floor(options.maxWidth / 4))
    }
  }
  cleanNewsletterNode(root, options)
  for (const cell of root.querySelectorAll<HTMLElement>('td:first-child:not(:last-child)')) {
    if (!isStacked(cell)) cell.style.paddingRight = '16px'
  }
}

/** For newsletters that keep their look: beyond the edge of the page nobody could read them. */
export function fitColumns(root: ParentNode, maxWidth: number) {
  for (const table of root.querySelectorAll('table')) {
    const width = getDeclaredWidth(table)
    // Some web views ignore `max-width` on tables.
    if (width) table.style.width = `min(100%, ${width}px)`
  }
  for (const image of root.querySelectorAll('img')) fitNewsletterImage(image, maxWidth)
  for (const { cells } of root.querySelectorAll('tr')) {
    const widths = [...cells].map((cell) => getDeclaredWidth(cell) ?? 0)
    const sum = widths.reduce((sum, width) => sum + width, 0)
    if (sum <= maxWidth) continue
    for (const [place, cell] of [...cells].entries()) {
      const width = widths[place]
      if (width) cell.style.width = `${(100 * width) / sum}%`
      for (const image of cell.querySelectorAll('img')) {
        const declared = getDeclaredWidth(image)
        if (declared && image.closest('td') === cell) scale(image, declared / sum)
      }
    }
  }
}

/** Removes empty cells that only make room between the columns or beside them. */
function removeSpacers(root: ParentNode, removeEmptyTrNodes = false) {
  for (const cell of root.querySelectorAll<HTMLElement>('td')) {
    const most = cell.matches(':first-child') ? NARROW : COLUMN
    const isSpacer = getWidth(cell) < most && !holdsSomething(cell)
    if (isSpacer || (removeEmptyTrNodes && !cell.hasChildNodes())) cell.remove()
  }
}

function holdsSomething(element: Element): boolean {
  return /[\p{L}\p{N}\p{P}\p{S}]/u.test(element.textContent) || listPictures(element).length > 0
}

/** Leaves out small ones, such as lines and the logos of social networks. */
function listPictures(element: Element): HTMLImageElement[] {
  return [...element.querySelectorAll('img')].filter((image) =>
    (['width', 'height'] as const).every((side) => !(Number.parseFloat(readDeclared(image, side)) <= 75)),
  )
}

/** Figures and the like stay beside each other: what is that short has room on a phone. */
function holdsColumns(row: HTMLTableRowElement): boolean {
  const [, ...others] = [...row.cells].filter((cell) => getWidth(cell) >= NARROW)
  const isShort = measureText(row) < 40 && listPictures(row).length === 0
  return others.some(isColumn) && !isShort && [...row.cells].some(needsLines)
}

function isColumn(element: HTMLElement): boolean {
  return getWidth(element) < COLUMN || getShare(element) <= 60
}

/** More than a few words or a sign. */
function needsLines(element: Element): boolean {
  return measureText(element) >= 25 || listPictures(element).length > 0
}

function measureText(element: Element): number {
  return element.textContent.replace(/\s+/g, ' ').length
}

function stackColumns(columns: Iterable<HTMLElement>) {
  for (const column of columns) {
    column.classList.add('ArticleBody__column')
    // Columns with `display: none` are meant for wide screens, and stay hidden.
    if (column.style.display !== 'none') column.style.display = ''
    for (const part of [column, ...column.querySelectorAll<HTMLElement>('table, td, div')]) {
      part.removeAttribute('width')
      part.style.width = ''
    }
    // Larger pictures filled their column, and now fill the page.
    for (const image of listPictures(column)) {
      if ((getDeclaredWidth(image) ?? 0) > 100) scale(image)
    }
  }
}

function isStacked(cell: Element): boolean {
  return cell.matches('.ArticleBody__column')
}

function cleanNewsletterNode(root: ParentNode, { maxWidth, removeLeftRightSpacing }: CellOptions) {
  for (const element of root.querySelectorAll<HTMLElement>('*')) {
    const { style, tagName } = element
    if (style.width.startsWith('calc')) style.width = ''
    for (const look of [...publisherLooks, ...(/^H[1-4]$/.test(tagName) ? headingLooks : [])]) {
      style.removeProperty(look)
    }
    for (const attribute of ['bgcolor', 'color', 'face']) element.removeAttribute(attribute)
    if (tagName === 'FONT') element.removeAttribute('size')
    levelType(element)
    if (/^(TABLE|TR|TD)$/.test(tagName)) {
      fitCellWidth(element, { maxWidth, removeLeftRightSpacing })
      Object.assign(style, { backgroundImage: 'none', border: '0px' })
    }
    if (tagName === 'A') Object.assign(style, { border: '0px', boxShadow: 'none', textDecoration: '' })
    if (tagName === 'DIV') fitCellWidth(element, { maxWidth })
    if (tagName === 'HR') Object.assign(style, { backgroundImage: 'none', height: '1px' })
    if (element instanceof HTMLImageElement) fitNewsletterImage(element, maxWidth)
    if (removeLeftRightSpacing) for (const space of sideSpaces) if (style[space]) style[space] = '0px'
  }
}

/** Text gets the size that the user has chosen. Headings stay larger, and text of a size near 0 stays hidden. */
function levelType(element: HTMLElement) {
  const { style } = element
  const { fontSize } = style
  const size = Number.parseFloat(fontSize) * (fontSize.endsWith('pt') ? 4 / 3 : 1)
  const isHidden = [fontSize, style.lineHeight].some((length) => /^(0|[0-5](\.\d+)?px)$/.test(length))
  if (isHidden ? !holdsSizedText(element) : !/(px|pt)$/.test(fontSize)) return
  style.fontSize = isHidden || size < 20 ? '' : 'var(--font-size-20)'
  style.lineHeight = isHidden || size < 20 ? '' : 'var(--line-height-28)'
}

/** If so, a size of 0 only closes the gaps between its children, which have sizes of their own. */
function holdsSizedText(element: HTMLElement): boolean {
  const parts = element.querySelectorAll<HTMLElement>('[style*="font"]')
  return [...parts].some(({ style }) => Number.parseFloat(style.fontSize) > 5)
}

const publisherLooks = ['color', 'background-color', 'font-family', 'max-width']
const headingLooks = ['border-width', 'font-size', 'font-weight', 'line-height']
const sideSpaces = ['marginLeft', 'marginRight', 'paddingLeft', 'paddingRight'] as const

function fitCellWidth(element: HTMLElement, { maxWidth, removeLeftRightSpacing }: CellOptions) {
  const width = getDeclaredWidth(element)
  if (width === undefined) return
  if (removeLeftRightSpacing && width <= NARROW && !holdsSomething(element)) {
    element.style.display = 'none'
    element.dataset.explanation = 'removing padding columns'
  }
  if (width > maxWidth - 150) element.style.width = column
}

function fitNewsletterImage(image: HTMLImageElement, maxWidth: number) {
  const width = readDeclared(image, 'width')
  if (width === 'auto' || Number.parseFloat(width) > maxWidth - 150) scale(image)
  // What holds it may be narrower than the column.
  image.style.maxWidth = '100%'
}

/** Makes the picture as wide as a part of the column. */
function scale(image: HTMLImageElement, part = 1) {
  const [width, height] = [readDeclared(image, 'width'), readDeclared(image, 'height')].map(Number.parseFloat)
  image.style.width = part === 1 ? column : `calc(${part} * ${column})`
  if (!width || !height) return
  // They give the picture its shape before it is loaded.
  Object.assign(image, { width, height })
  image.style.height = 'auto'
}

/** A number in an attribute is only a hint where the style says more. */
function readDeclared(image: HTMLImageElement, side: 'width' | 'height'): string {
  const attribute = image.getAttribute(side)
  const isHint = attribute === null || !Number.isNaN(Number(attribute))
  return (isHint && image.style[side]) || (attribute ?? '')
}

function setWidth(element: HTMLElement, width: number) {
  element.setAttribute('width', String(width))
  element.style.width = `${width}px`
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
function getDeclaredWidth(element: HTMLElement): number | undefined {
  const declarations = [element.getAttribute('width') ?? '', element.style.width]
  for (const declaration of declarations) {
    const width = declaration.includes('%') ? 0 : Number.parseFloat(declaration)
    if (width) return width
  }
  return undefined
}
