/** In units of the drawing. Icons have a grid of this width at most, unless they are a shape or two. */
const GRID = 100
const LARGE_GRID = 640
/** Width by height. On a grid that isn't small, what is wider than this is a line chart. */
const WIDEST = 1.25

/** In px. There is room for these anywhere. */
const NARROW = 100

const outlines = 'circle, ellipse, line, path, polygon, polyline'
const shapes = `${outlines}, rect`
/** Words, and the rings of a chart. */
const charts = 'text, [stroke-dasharray], [style*="dasharray"]'

/** In per cent, they fit themselves into any width. The paper behind a drawing often has "100%". */
const bars = 'rect[width$="%"]:not([width="100%"])'

const media = 'img, video, audio, iframe, .rarozare-video'

/** What others in the article refer to may have no shape of its own. */
const parts = `${shapes}, text, clipPath, defs, linearGradient, marker, mask, pattern, radialGradient, symbol`

/** Icons are as high as the words around them, and no other drawing is wider than the page. */
export function sizeDrawings(article: ParentNode) {
  const figures = new Set([...article.querySelectorAll('figure')].filter(holdsDrawingsOnly))
  for (const drawing of article.querySelectorAll<SVGSVGElement>('svg:not(svg svg)')) {
    const figure = drawing.closest('figure, figcaption')
    if (!drawing.querySelector(parts)) hide(drawing)
    else if (isIcon(drawing) && !figures.has(figure as HTMLElement)) {
      drawing.classList.add('ArticleBody__icon')
    } else keepShape(drawing)
  }
}

/** Its shape was in a file that is not loaded. */
function hide(drawing: SVGSVGElement) {
  drawing.setAttribute('hidden', '')
  drawing.style.display = ''
}

/** Their size was in a style sheet, and without it they fill the page. */
function isIcon(drawing: SVGSVGElement): boolean {
  if (!drawing.hasAttribute('viewBox') || isSized(drawing) || drawing.querySelector(charts)) return false
  const { height, width } = drawing.viewBox.baseVal
  if (width < GRID) return true
  if (width > WIDEST * height) return false
  return width === GRID || (width <= LARGE_GRID && drawing.querySelectorAll(shapes).length <= 2)
}

function isSized(drawing: SVGSVGElement): boolean {
  const { style, viewBox } = drawing
  if (style.width || style.height) return true
  // Buttons to share an article fill a box that the style sheet had made small.
  const fillsBox = drawing.matches('[width="100%"][height="100%"]:not([preserveAspectRatio="none"])')
  return drawing.matches('[width], [height]') && !(fillsBox && viewBox.baseVal.width < GRID)
}

/** Where the page is narrower than its width, the height gives way, too. */
function keepShape(drawing: SVGSVGElement) {
  const { style } = drawing
  const [width, height] = ['width', 'height'].map((side) => {
    const size = drawing.getAttribute(side) ?? ''
    return /^[\d.]+(px)?$/.test(size) ? Number.parseFloat(size) : 0
  })
  if (!width || !height || width <= NARROW || style.width || style.height) return
  if (!drawing.hasAttribute('viewBox')) {
    if (drawing.querySelector(bars) && !drawing.querySelector(outlines)) return
    // Otherwise it would be cut.
    drawing.setAttribute('viewBox', `0 0 ${width} ${height}`)
  }
  Object.assign(style, { height: 'auto', aspectRatio: `${width} / ${height}` })
}

/** Such a figure is about its drawing, whatever its caption says. */
function holdsDrawingsOnly(figure: Element): boolean {
  const others = document.createTreeWalker(figure, NodeFilter.SHOW_ELEMENT | NodeFilter.SHOW_TEXT, (node) => {
    if (node instanceof Text) return /\S/.test(node.data) ? NodeFilter.FILTER_ACCEPT : NodeFilter.FILTER_SKIP
    if ((node as Element).matches('svg, figcaption')) return NodeFilter.FILTER_REJECT
    return (node as Element).matches(media) ? NodeFilter.FILTER_ACCEPT : NodeFilter.FILTER_SKIP
  })
  return others.nextNode() === null
}
