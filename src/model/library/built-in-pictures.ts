/** SVG paths on a grid of 24 by 24. */
export const signs = {
  document: 'M6 3h8l4 4v14H6ZM14 3v4h4M9 12h6M9 16h6',
  linkedIn: 'M6 10v9M6 5v.01M11 19v-9M11 14a3.5 3.5 0 0 1 7 0v5',
  reddit: 'M8 8v12M8 14a6 6 0 0 1 6-6h2',
  twitter: 'M10 4v12a4 4 0 0 0 4 4h2M6 9h10',
} as const

/** Pictures for sources that have none of their own, as `data:` addresses, so that no server is needed. */
export const builtInPictures = {
  feed: draw('#6e675c', 'M4 11a9 9 0 0 1 9 9M4 4a16 16 0 0 1 16 16M5 19v.01'),
  board: draw(
    '#3f6f8c',
    'M7 3h10M5 7h14M5 11h14a1 1 0 0 1 1 1v8a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1v-8a1 1 0 0 1 1-1Z',
  ),
  newsletter: draw(
    '#96603a',
    'M4 5h16a1 1 0 0 1 1 1v12a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1V6a1 1 0 0 1 1-1ZM3 7l9 6 9-6',
  ),
  webAlert: draw(
    '#5d569b',
    'M12 3c.8 5.4 3.6 8.2 9 9-5.4.8-8.2 3.6-9 9-.8-5.4-3.6-8.2-9-9 5.4-.8 8.2-3.6 9-9Z',
  ),
  product: draw('#17703a', 'M4 8V4h16v4M9 4v17l3-2.5 3 2.5V4'),
  google: draw('#3568b8', 'M18.4 7.2A8 8 0 1 0 20 12h-7'),
  youTube: draw('#b8352f', 'M8 5l11 7-11 7Z'),
  reddit: draw('#c2521f', signs.reddit),
  twitter: draw('#4a5b70', signs.twitter),
} as const

/** White lines on a coloured background: a small icon for rows, and a larger picture with more space for cards. */
function draw(ground: string, path: string) {
  return { icon: drawSquare(32, 2, ground, path), visual: drawSquare(120, 12, ground, path) }
}

function drawSquare(size: number, margin: number, ground: string, path: string): string {
  return drawSign(path, { width: size, height: size, span: 24 + 2 * margin, ground, ink: '#fff' })
}

interface SignLook {
  width: number
  height: number
  /** How many units of the path's grid fit into the width of the picture. */
  span: number
  ground: string
  ink: string
}

/** Draws a sign in the middle of a picture. */
export function drawSign(path: string, { width, height, span, ground, ink }: SignLook): string {
  const down = (span * height) / width
  const [left, top] = [12 - span / 2, 12 - down / 2]
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${left} ${top} ${span} ${down}"><path fill="${ground}" d="M${left} ${top}h${span}v${down}h-${span}Z"/><path fill="none" stroke="${ink}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round" d="${path}"/></svg>`
  return `data:image/svg+xml,${encodeURIComponent(drawing)}`
}
