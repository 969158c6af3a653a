import {
  dropWidth,
  fullWidth,
  getDeclaredWidth,
  isPrice,
  isStacked,
  measureText,
  removeSpacers,
  SIGN,
  stackColumns,
  standsAlone,
} from './newsletter-columns'
import { isBlank } from './page-rhythm'

interface CellOptions {
  maxWidth: number
  /** Takes away the margins at the sides. */
  removeLeftRightSpacing?: boolean
}

interface NewsletterOptions extends CellOptions {
  removeEmptyTrNodes?: boolean
}

/** Lays the columns of an e-mail under each other, and gives it the reader's font and colours. */
export function cleanNewsletterHtml(root: ParentNode, options: NewsletterOptions) {
  const { maxWidth, removeEmptyTrNodes } = options
  for (const image of root.querySelectorAll('img')) fitNewsletterImage(image, maxWidth)
  removeSpacers(root, removeEmptyTrNodes)
  stackColumns(root, maxWidth)
  for (const image of root.querySelectorAll('img')) {
    const cell = image.closest('td, th')
    const isAmongCells = cell?.parentElement?.childElementCount !== 1
    if (cell && !isStacked(cell) && isAmongCells && getDeclaredWidth(image) === undefined) {
      image.style.width = `${Math.floor(maxWidth / 4)}px`
    }
  }
  cleanNewsletterNode(root, options)
  for (const row of root.querySelectorAll('tr')) setApart(row, maxWidth)
}

/** For newsletters that keep their look: beyond the edge of the page nobody could read them. */
export function fitColumns(root: ParentNode, maxWidth: number) {
  for (const { style } of root.querySelectorAll<HTMLElement>('[style]')) style.minWidth = ''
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
        if (declared && image.closest('td, th') === cell) {
          image.style.width = `calc(${declared / sum} * ${fullWidth})`
        }
      }
    }
  }
}

/** Its height follows its width, which gives way to what holds it. */
function fitNewsletterImage(image: HTMLImageElement, maxWidth: number) {
  const { style } = image
  const width = image.getAttribute('width')
  const declared = getDeclaredWidth(image) ?? 0
  if (width) style.height = 'auto'
  // A mere line, or a point that holds the letter open, needs no line of text around it.
  if (Number.parseFloat(image.getAttribute('height') ?? '') < 3) style.display = 'block'
  // A guess, until it is loaded.
  if (width === 'auto') style.width = `calc(0.5 * ${fullWidth})`
  if (declared > maxWidth - 150) style.width = fullWidth
  style.maxWidth = '100%'
  style.minWidth = `${Math.min(declared, SIGN)}px`
}

/** Cells that stay beside each other must not touch, and a finger has to find each number of a survey. */
function setApart(row: HTMLTableRowElement, maxWidth: number) {
  const cells = [...row.cells]
  const length = measureText(row)
  // What a line of text leaves, with some 10 px for each letter.
  const room = Math.max(48, maxWidth - 10 * length)
  const gap = length < 2 ? 4 : Math.max(8, Math.min(16, Math.floor(room / cells.length)))
  for (const cell of cells.slice(0, -1)) if (!isStacked(cell)) cell.style.paddingInlineEnd = `${gap}px`
  for (const cell of cells) if (isPrice(cell)) cell.style.whiteSpace = 'nowrap'
  if (length < 2) return
  // Beside a long text, a small picture would shrink to almost nothing.
  for (const cell of cells) {
    const [image, ...others] = cell.querySelectorAll('img')
    const width = image && getDeclaredWidth(image)
    if (!width || others.length > 0 || isStacked(cell) || measureText(cell) > 1) continue
    cell.style.width = `${Math.min(width, Math.floor(maxWidth / 4)) + gap}px`
  }
}

function cleanNewsletterNode(root: ParentNode, { maxWidth, removeLeftRightSpacing }: CellOptions) {
  for (const element of root.querySelectorAll<HTMLElement>('*:not(img)')) {
    const { style, tagName } = element
    for (const look of [...publisherLooks, ...(/^H[1-4]$/.test(tagName) ? headingLooks : [])]) {
      style.removeProperty(look)
    }
    for (const attribute of ['bgcolor', 'color', 'face']) element.removeAttribute(attribute)
    if (tagName === 'FONT') element.removeAttribute('size')
    levelType(element)
    if (!element.matches(sized)) {
      fitWidth(element, maxWidth)
      fitHeight(element)
    }
    // Otherwise a wide part of a letter would widen all of its text.
    if (element instanceof HTMLTableElement && standsAlone(element)) style.tableLayout = 'fixed'
    if (/^(TABLE|TR|TD|TH)$/.test(tagName)) {
      Object.assign(style, { backgroundImage: 'none', border: '0px' })
    }
    if (tagName === 'A') Object.assign(style, { border: '0px', boxShadow: 'none', textDecoration: '' })
    if (tagName === 'HR') Object.assign(style, { backgroundImage: 'none', height: '1px' })
    if (removeLeftRightSpacing) levelSides(element)
  }
}

/** Lists and quotations get the room of any other, since their signs stand in it. No text touches a line beside it. */
function levelSides(element: HTMLElement) {
  const { style } = element
  const isIndented = element.matches('blockquote, ol, ul') && style.listStyleType !== 'none'
  const borders = [style.borderLeftWidth, style.borderRightWidth]
  const isFramed = borders.some((width) => Number.parseFloat(width) > 0)
  if (isFramed) style.borderColor = 'var(--border-medium)'
  for (const space of sideSpaces) {
    if (!style[space]) continue
    if (isIndented) style[space] = ''
    else style[space] = isFramed && space.startsWith('padding') ? `min(16px, ${style[space]})` : '0px'
  }
}

/** Text gets the size that the user has chosen. Headings stay larger, and text of a size near 0 stays hidden. */
function levelType(element: HTMLElement) {
  const { style } = element
  const { fontSize } = style
  const size = Number.parseFloat(fontSize) * (fontSize.endsWith('pt') ? 4 / 3 : 1)
  const isHidden = [fontSize, style.lineHeight].some((length) => /^(0|[0-5](\.\d+)?px)$/.test(length))
  if (isHidden && !holdsSizedText(element)) {
    // Some phones draw any other size with 8 px at least.
    if (fontSize.endsWith('px') && size <= 5) style.fontSize = '0'
    return
  }
  const isSized = isHidden || /(px|pt)$/.test(fontSize)
  const isLarge = isSized && size >= 20
  if (isSized) style.fontSize = isLarge ? 'var(--font-size-20)' : ''
  style.lineHeight = isLarge ? 'var(--line-height-28)' : ''
}

/** If so, a size of 0 only closes the gaps between its children, which have sizes of their own. */
function holdsSizedText(element: HTMLElement): boolean {
  const parts = element.querySelectorAll<HTMLElement>('[style*="font"]')
  return [...parts].some(({ style }) => Number.parseFloat(style.fontSize) > 5)
}

const publisherLooks = [
  'color',
  'background-color',
  'font-family',
  'max-width',
  'min-width',
  'min-height',
  'text-indent',
  'word-break',
]
const headingLooks = ['border-width', 'font-size', 'font-weight', 'line-height']
const sideSpaces = ['marginLeft', 'marginRight', 'paddingLeft', 'paddingRight'] as const
/** Players and drawings need their sizes. */
const sized = 'iframe, video, audio, hr, svg, svg *'
const room = { height: '8px', margin: '0', padding: '0', fontSize: '0', lineHeight: '0' }
const verticalSpaces = ['marginTop', 'marginBottom', 'paddingTop', 'paddingBottom'] as const

/** A small width tells something only where cells stand beside each other. */
function fitWidth(element: HTMLElement, maxWidth: number) {
  if (element.style.width.startsWith('calc')) element.style.width = ''
  const width = getDeclaredWidth(element)
  if (width === undefined) return
  if (width > maxWidth - 150) element.style.width = fullWidth
  else if (!element.matches(':is(td, th):not(:only-child)')) dropWidth(element)
}

/** The bands of colour that needed so much room are gone. */
function fitHeight(element: HTMLElement) {
  const { style } = element
  if (element.matches('td, th, div') && isBlank(element)) {
    Object.assign(style, room)
    return
  }
  if (Number.parseFloat(style.height || (element.getAttribute('height') ?? '')) > 5) {
    element.removeAttribute('height')
    style.height = ''
  }
  // Many letters make room in their cells by an attribute of the table.
  const padding = element.matches('td, th') ? element.closest('table')?.getAttribute('cellpadding') : null
  if (Number(padding) > 5) {
    style.paddingTop ||= `${padding}px`
    style.paddingBottom ||= `${padding}px`
  }
  for (const space of verticalSpaces) {
    if (Number.parseFloat(style[space]) > 0) style[space] = `min(16px, ${style[space]})`
  }
}
