interface CellOptions {
  maxWidth: number
  /** Takes away the columns and margins that only make room at the sides. */
  removeLeftRightSpacing?: boolean
}

interface NewsletterOptions extends CellOptions {
  removeEmptyTrNodes?: boolean
}

interface ImageOptions {
  maxWidth: number
  /** How far the picture is set in from the column, which makes it narrower on both sides. */
  inset?: number
}

/** Lays the columns of an e-mail under each other, and gives it the reader's font and colours. */
export function cleanNewsletterHtml(root: ParentNode, options: NewsletterOptions) {
  removeCells(root, options.removeEmptyTrNodes)
  for (const image of root.querySelectorAll('img')) {
    const isAmongCells = image.closest('td')?.parentElement?.childElementCount !== 1
    if (image.closest('td') && isAmongCells && getDeclaredWidth(image) === undefined) {
      setWidth(image, Math.floor(options.maxWidth / 4))
    }
  }
  cleanNewsletterNode(root, options)
  for (const cell of root.querySelectorAll<HTMLElement>('td:first-child:not(:last-child)')) {
    cell.style.paddingRight = '16px'
  }
}

/** A phone has room for one column: the first, unless that is only a margin. */
function removeCells(root: ParentNode, removeEmptyTrNodes = false) {
  for (const cell of root.querySelectorAll<HTMLElement>('td')) {
    const width = getDeclaredWidth(cell) ?? Number.POSITIVE_INFINITY
    if (width < 50 || (removeEmptyTrNodes && !cell.hasChildNodes())) cell.remove()
  }
  for (const cell of root.querySelectorAll<HTMLElement>('td:not(:first-child)')) {
    if ((getDeclaredWidth(cell) ?? Number.POSITIVE_INFINITY) < 350) cell.remove()
  }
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
    levelType(style)
    if (/^(TABLE|TR|TD)$/.test(tagName)) {
      fitCellWidth(element, { maxWidth, removeLeftRightSpacing })
      element.removeAttribute('background')
      Object.assign(style, { backgroundImage: 'none', border: '0px' })
    }
    if (tagName === 'DIV') fitCellWidth(element, { maxWidth })
    if (tagName === 'HR') Object.assign(style, { backgroundImage: 'none', height: '1px' })
    if (element instanceof HTMLImageElement) fitNewsletterImage(element, { maxWidth })
    if (removeLeftRightSpacing) for (const space of sideSpaces) if (style[space]) style[space] = '0px'
  }
}

/** The reader has chosen a size to read in. Headings are often known by their size only, hidden texts by having none. */
function levelType(style: CSSStyleDeclaration) {
  const size = Number.parseFloat(style.fontSize)
  if (!(size > 5)) return
  style.fontSize = size < 20 ? '' : 'var(--font-size-20)'
  style.lineHeight = size < 20 ? '' : 'var(--line-height-28)'
}

const publisherLooks = ['color', 'background-color', 'font-family', 'max-width']
const headingLooks = ['border-width', 'font-size', 'font-weight', 'line-height']
const sideSpaces = ['marginLeft', 'marginRight', 'paddingLeft', 'paddingRight'] as const

function fitCellWidth(element: HTMLElement, { maxWidth, removeLeftRightSpacing }: CellOptions) {
  const width = getDeclaredWidth(element)
  if (width === undefined) return
  if (removeLeftRightSpacing && width <= 50) {
    element.style.display = 'none'
    element.dataset.explanation = 'removing padding columns'
  }
  if (width > maxWidth - 150) setWidth(element, maxWidth)
}

export function fitNewsletterImage(image: HTMLImageElement, { maxWidth, inset = 0 }: ImageOptions) {
  const target = maxWidth - 2 * inset
  const width = readDeclared(image, 'width')
  const height = readDeclared(image, 'height')
  const declared = Number.parseFloat(width)
  if (width === 'auto' || declared > maxWidth - 150) {
    setWidth(image, target)
    const fitted = Math.floor((Number.parseFloat(height) * target) / declared)
    if (height === 'auto') setHeight(image, 'auto')
    else if (fitted > 0) setHeight(image, fitted)
  }
  image.style.maxWidth = `${target}px`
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

function setHeight(element: HTMLElement, height: number | 'auto') {
  element.setAttribute('height', String(height))
  element.style.height = height === 'auto' ? height : `${height}px`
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
