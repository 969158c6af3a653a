/** Text lines, in px, whose height pictures within the text keep to. */
const LINE = 24
/** Smaller pictures are counters and ornaments. */
const LEAST_SIDE = 75

interface Size {
  width: number
  height: number
}

/** Where a text stands, and how its pictures and frames are placed there. */
export interface Column {
  /** In px. */
  width: number
  /** Returns what it has decided. */
  fitImage: (image: HTMLImageElement, size: Size, maxWidth: number) => string
  fitFrame: (frame: HTMLIFrameElement, maxWidth: number) => void
}

export function getPhoneColumn(): Column {
  return { width: corvane.service('resize').getFullEntryWidth(), fitImage, fitFrame }
}

const inText = { display: 'inline', margin: '0', border: '0', borderRadius: '0', boxShadow: 'none' }

/** Gives a picture its room before it is loaded, as far as its size is known. */
export function presizeImage(image: HTMLImageElement, known: Partial<Size> | undefined, column: Column) {
  const width = known?.width || readSide(image, 'width')
  const height = known?.height || readSide(image, 'height')
  const symbol = sizeSymbol(image)
  if (symbol || (width && height)) {
    image.dataset.presizing = `presized.${symbol ?? column.fitImage(image, { width, height }, column.width)}`
    image.dataset.sized = 'yes'
    return
  }
  image.dataset.presizing = 'skipped.unknown'
  // The shape of a photograph, which most pictures of unknown size are.
  const photograph = { width: 3 * column.width, height: 2 * column.width }
  if (standsAlone(image)) column.fitImage(image, photograph, column.width)
}

/** Until it is loaded, a picture of a newsletter has the declared shape, or else that of a photograph. */
export function holdShape(image: HTMLImageElement) {
  if (image.dataset.loaded) return
  image.style.aspectRatio = '3 / 2'
  keepShape(image)
}

/** It is there, and tells its shape by itself. Where its width was left open, it tells that, too. */
export function releaseShape(image: HTMLImageElement) {
  image.style.aspectRatio = ''
  if (image.getAttribute('width') === 'auto') image.style.width = ''
}

/** Where it has less room than is declared, its height gives way, too. */
function keepShape(image: HTMLImageElement) {
  const [width, height] = [readSide(image, 'width'), readSide(image, 'height')]
  if (width && height) Object.assign(image.style, { height: 'auto', aspectRatio: `${width} / ${height}` })
}

/** In px, as "20" or "20px". */
function readSide(element: Element, side: 'width' | 'height'): number {
  const declared = element.getAttribute(side) ?? ''
  return declared.endsWith('%') ? 0 : Number.parseFloat(declared) || 0
}

function standsAlone(image: HTMLImageElement): boolean {
  const block = image.closest('figure, .wp-caption, .ArticleBody__picture, p, li, td, div')
  return Boolean(block?.matches('figure, .wp-caption, .ArticleBody__picture')) || !block?.textContent.trim()
}

/** Corrects the place by the size that the picture turns out to have. */
export function resizeImage(image: HTMLImageElement, column: Column) {
  if (sizeSymbol(image)) return
  const size = { width: image.naturalWidth, height: image.naturalHeight }
  const declared = { width: readSide(image, 'width'), height: readSide(image, 'height') }
  const side = Math.max(declared.width, declared.height)
  // An icon among words is small, however large its file is.
  const isIcon = side > 0 && side <= LEAST_SIDE && !standsAlone(image)
  // A drawing has no size of its own.
  const isDrawing = /\.svg\b/i.test(image.src) && declared.width > 0 && declared.height > 0
  const known = isIcon ? { width: side, height: side } : isDrawing ? declared : size
  image.dataset.sizing = `resized.${column.fitImage(image, known, column.width)}`
  image.dataset.sized = 'yes'
}

/** What stands among words like one of them: smileys, formulas, the publisher's own signs. */
function sizeSymbol(image: HTMLImageElement): string | undefined {
  if (image.className.includes('rarozare-')) {
    keepShape(image)
    return 'rarozare'
  }
  const address = image.dataset.original ?? image.src
  if (image.classList.contains('wp-smiley') || address.includes('core/emoji')) {
    Object.assign(image.style, inText, { width: 'auto', height: '1em' })
    return 'emoji'
  }
  if (/\/math\/render\/|latex\./.test(address) || image.classList.contains('latext')) {
    Object.assign(image.style, inText, { verticalAlign: 'middle' })
    keepShape(image)
    return 'latex'
  }
  return undefined
}

function fitImage(image: HTMLImageElement, { width, height }: Size, maxWidth: number): string {
  image.classList.remove('floating', 'full')
  if (!width || !height) {
    image.style.display = 'block'
    return 'undefined width,height'
  }
  if (width <= LEAST_SIDE || height <= LEAST_SIDE) {
    image.dataset.tandroBlocked = 'too small'
    image.style.display = ''
    return 'undefined too small'
  }
  if (width < maxWidth / 2) {
    const lines = LINE * Math.floor(height / LINE)
    image.classList.add('floating')
    image.classList.toggle('alone', standsAlone(image))
    place(image, 'inline', Math.floor((width * lines) / height), lines)
    return 'inlined'
  }
  if (width > 0.6 * maxWidth) {
    image.classList.add('full')
    // For the `full` class the style sheet may widen it beyond the text.
    Object.assign(image.style, {
      display: 'block',
      width: `${maxWidth}px`,
      height: 'auto',
      aspectRatio: `${width} / ${height}`,
    })
    return 'full'
  }
  place(image, 'block', width, height)
  return 'default'
}

export function fitFrame(frame: HTMLIFrameElement, maxWidth: number) {
  const room = maxWidth - 2
  const width = frame.getAttribute('width') === '100%' ? maxWidth : readSide(frame, 'width') || room
  const height = readSide(frame, 'height') || 0.6 * width
  const isFull = width >= room
  frame.classList.toggle('full', isFull)
  if (isFull) place(frame, 'block', room, Math.max(40, Math.floor((height * room) / width)))
  else place(frame, 'block', width, height)
  frame.dataset.sized = 'yes'
  frame.dataset.sizing = `presized.${isFull ? 'full' : 'default'}`
}

function place(element: HTMLElement, display: string, width: number, height: number) {
  Object.assign(element.style, {
    display,
    width: `${width}px`,
    height: `${height}px`,
  })
}
