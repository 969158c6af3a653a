/** In units of the drawing. Icons have a grid of this width at most, unless they are a shape or two. */
const GRID = 100
const LARGE_GRID = 640
/** Width by height. A shape or two that are wider than this are a line chart. */
const WIDEST = 1.25

const shapes = 'circle, ellipse, line, path, polygon, polyline, rect'
/** Words, and the rings of a chart. */
const figures = 'text, [stroke-dasharray], [style*="dasharray"]'

const media = 'img, video, audio, iframe, .rarozare-video'

/** Gives icons the height of the words around them. Their size was in a style sheet, and without it they fill the page. */
export function sizeIcons(article: ParentNode) {
  const drawings = new Set([...article.querySelectorAll('figure')].filter(holdsDrawingsOnly))
  for (const drawing of article.querySelectorAll('svg')) {
    const figure = drawing.closest('figure, figcaption')
    if (isIcon(drawing) && !drawings.has(figure as HTMLElement)) drawing.classList.add('ArticleBody__icon')
  }
}

function isIcon(drawing: SVGSVGElement): boolean {
  const { style, viewBox } = drawing
  const isSized = drawing.matches('[width], [height], svg svg') || style.width || style.height
  if (isSized || !drawing.hasAttribute('viewBox') || drawing.querySelector(figures)) return false
  const { height, width } = viewBox.baseVal
  if (width <= GRID) return true
  return width <= LARGE_GRID && width <= WIDEST * height && drawing.querySelectorAll(shapes).length <= 2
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
