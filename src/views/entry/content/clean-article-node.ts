/** What publishers say about the look, which here is the reader's choice. */
const looks = ['align', 'bgcolor', 'style', 'valign']
const fontLooks = ['color', 'face', 'size']
const playerHolders = 'div[data-type="video"], div[data-type="audio"]'

/** Takes the publisher's look from an article, and fits its players and tables into the column. */
export function cleanArticleNode(root: ParentNode, maxWidth: number) {
  for (const element of root.querySelectorAll<HTMLElement>('*:not(img, iframe)')) {
    // The colours of a drawing are the drawing.
    if (element.closest(`${playerHolders}, svg`)) continue
    for (const look of looks) element.removeAttribute(look)
    if (element.tagName === 'FONT') for (const look of fontLooks) element.removeAttribute(look)
    if (element instanceof HTMLVideoElement) fitVideo(element, maxWidth)
    if (element instanceof HTMLTableElement || element instanceof HTMLTableRowElement) {
      fitTable(element, maxWidth)
    }
  }
  for (const holder of root.querySelectorAll<HTMLElement>(playerHolders)) {
    Object.assign(holder.style, { display: 'block', width: '100%', height: 'auto', aspectRatio: '16 / 9' })
  }
}

function fitVideo(video: HTMLVideoElement, maxWidth: number) {
  const width = video.width || maxWidth
  const height = video.height || Math.floor(0.6 * width)
  const isWide = width >= maxWidth
  video.width = isWide ? maxWidth : width
  video.height = isWide ? Math.floor((height / width) * maxWidth) : height
  video.style.display = 'block'
}

/** In per cent, because the phone may turn. */
function fitTable(element: HTMLTableElement | HTMLTableRowElement, maxWidth: number) {
  const width = Number.parseFloat(
    element.getAttribute('originalWidth') ?? element.getAttribute('width') ?? '',
  )
  if (!(width > maxWidth)) return
  element.setAttribute('originalWidth', String(width))
  element.setAttribute('width', '100%')
  element.setAttribute('border', '0')
}
