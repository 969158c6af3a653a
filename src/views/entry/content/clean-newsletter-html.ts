import type { JSONEntry } from '../../../model/entry/entry'
import { waitForImageLoad } from './probe-image'

interface CellOptions {
  maxWidth?: number
  /** Takes away the columns and margins that only make room at the sides. */
  removeLeftRightSpacing?: boolean
}

interface ImageOptions {
  maxWidth?: number
  /** Where the column begins in the window. A picture that is set in from there gets narrower on both sides. */
  padding?: number
}

interface NewsletterOptions extends CellOptions, ImageOptions {
  entry?: JSONEntry
  removeEmptyTrNodes?: boolean
}

const MAX_WIDTH = 580

/** Lays the columns of an e-mail under each other, and gives it the reader's font and colours. */
export function cleanNewsletterHtml(root: Element, options: NewsletterOptions = {}) {
  const { entry, maxWidth = MAX_WIDTH, padding, removeEmptyTrNodes = false } = options
  const images = [...root.querySelectorAll('img')]
  for (const image of images) void dropUnlessLoaded(image)

  if (entry?.metadata.isWellFormattedNewsletter) {
    if (padding !== undefined) for (const image of images) fitNewsletterImage(image, { maxWidth, padding })
    return
  }
  removeCells(root, removeEmptyTrNodes)
  for (const image of images) {
    const cell = image.closest('td')
    if (!cell || cell.parentElement?.childElementCount === 1 || getDeclaredWidth(image) !== undefined) continue
    setWidth(image, Math.floor(maxWidth / 4))
  }
  cleanNewsletterNode(root, options)
  for (const cell of root.querySelectorAll<HTMLElement>('td:first-child:not(:last-child)')) {
    cell.style.paddingRight = '16px'
  }
}

async function dropUnlessLoaded(image: HTMLImageElement) {
  if (!(await waitForImageLoad(image))) image.remove()
}

/** A phone has room for one column: the first, unless that is only a margin. */
function removeCells(root: Element, removeEmptyTrNodes: boolean) {
  for (const cell of root.querySelectorAll('td')) {
    const width = getDeclaredWidth(cell) ?? Number.POSITIVE_INFINITY
    if (width < 50 || (removeEmptyTrNodes && !cell.hasChildNodes())) cell.remove()
  }
  for (const cell of root.querySelectorAll('td:not(:first-child)')) {
    if ((getDeclaredWidth(cell) ?? Number.POSITIVE_INFINITY) < 350) cell.remove()
  }
}

export function cleanNewsletterNode(root: Element, options: CellOptions = {}) {
  const { maxWidth = MAX_WIDTH, removeLeftRightSpacing = false } = options
  for (const element of root.querySelectorAll<HTMLElement>('*')) {
    const { style, tagName } = element
    if (style.width.startsWith('calc')) style.width = ''
    for (const look of [...publisherLooks, ...(/^H[1-4]$/.test(tagName) ? headingLooks : [])]) {
      style.removeProperty(look)
    }
    for (const attribute of ['bgcolor', 'color', 'face']) element.removeAttribute(attribute)
    if (tagName === 'FONT') element.removeAttribute('size')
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

const publisherLooks = ['color', 'background-color', 'font-family', 'max-width', 'position']
const headingLooks = ['border-width', 'font-size', 'font-weight', 'line-height']
const sideSpaces = ['marginLeft', 'marginRight', 'paddingLeft', 'paddingRight'] as const

export function fitCellWidth(
  element: HTMLElement,
  { maxWidth = MAX_WIDTH, removeLeftRightSpacing = false }: CellOptions,
) {
  const width = getDeclaredWidth(element)
  if (width === undefined) return
  if (removeLeftRightSpacing && width <= 50) {
    element.style.display = 'none'
    element.dataset.explanation = 'removing padding columns'
  }
  if (width > maxWidth - 150) setWidth(element, maxWidth)
}

export function fitNewsletterImage(
  image: HTMLImageElement,
  { maxWidth = MAX_WIDTH, padding }: ImageOptions,
) {
  const inset = padding === undefined ? 0 : image.getBoundingClientRect().left - padding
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
export function getDeclaredWidth(element: HTMLElement): number | undefined {
  const declarations = [element.getAttribute('width') ?? '', element.style.width]
  for (const declaration of declarations) {
    const width = declaration.includes('%') ? 0 : Number.parseFloat(declaration)
    if (width) return width
  }
  return undefined
}
