/*
 * Draws eight kinds of picture as SVG shapes from one easel: a generator, a palette and a store of
 * gradients. Each scene returns its shapes as text, back to front, since SVG paints later shapes
 * over earlier ones. Places, sizes and colours hang on the shared generator, so adding, dropping
 * or reordering a draw changes what follows for the same seed. The calls on paints give values for
 * fill attributes, and the caller has to write paints out along with the shapes.
 */
import { circle, height, type Paints, round, width } from './canvas.ts'
import { mix, type Palette, shadeAt } from './colours.ts'

export interface Easel {
  random: () => number
  palette: Palette
  paints: Paints
}

/** Few, large forms: each scene must read at 110 × 70. */
export const scenes = { hills, city, still, orbit, waves, leaves, tiles, sheets }

export type SceneName = keyof typeof scenes

function hills({ random, palette, paints }: Easel): string {
  const { spark, sky } = palette
  const x = 130 + random() * 380
  const y = 95 + random() * 50
  const radius = 40 + random() * 26
  const sun =
    circle(x, y, radius * 2.5, spark, 0.16) +
    circle(x, y, radius, paints.diagonal(mix(spark, '#ffffff', 0.3), spark))

  // From the farthest ridge to the nearest, the bases step down the picture from 190 to 346 and
  // the swings shrink from 46 to 28, while the shade asked of the palette goes from 0 to 1.
  const ridges = [0, 1, 2, 3].map((distance) => {
    const base = 190 + distance * 52
    const swing = 46 - distance * 6
    const start = random() * 6.3
    const pace = (0.7 + random() * 0.6) * (6.3 / width)
    const ridge = (at: number) =>
      base - swing * Math.sin(start + at * pace) - swing * 0.45 * Math.sin(start * 2 + at * pace * 2.1)
    const colour = shadeAt(palette, distance / 3)
    const fill = paints.down(mix(colour, sky, 0.34), colour, base - swing, base + 130)
    return `<path d="${smoothLine(ridge)}V${height}H0Z" fill="${fill}"/>`
  })
  return sun + ridges.join('')
}

/**
 * Samples the line every 64 units and joins the samples with cubic curves. A control point a third
 * of a step along the slope at each end lets neighbouring curves meet without a corner. The last
 * curve ends at or beyond the right edge, so the caller can close the shape straight down from
 * there.
 */
function smoothLine(line: (x: number) => number): string {
  const step = 64
  const slope = (x: number) => (line(x + 1) - line(x - 1)) / 2
  let path = `M0 ${round(line(0))}`
  for (let x = 0; x < width; x += step) {
    const end = x + step
    const reach = step / 3
    const first = `${round(x + reach)} ${round(line(x) + slope(x) * reach)}`
    const second = `${round(end - reach)} ${round(line(end) - slope(end) * reach)}`
    path += `C${first} ${second} ${end} ${round(line(end))}`
  }
  return path
}

function city({ random, palette, paints }: Easel): string {
  const { sky, haze, mid, deep, spark } = palette
  const sun = circle(420 + random() * 120, 80 + random() * 40, 34 + random() * 14, spark)
  const far = row(random, 200, 0, (left, houseWidth, top, isArched) => {
    const colour = mix(haze, mid, 0.2 + random() * 0.2)
    return house(
      left,
      houseWidth,
      top,
      isArched,
      paints.across(mix(colour, sky, 0.3), colour, left, left + houseWidth),
    )
  })
  const near = row(random, 190, 10, (left, houseWidth, top, isArched) => {
    const colour = mix(mid, deep, 0.72)
    const wall = paints.across(mix(colour, sky, 0.2), colour, left, left + houseWidth)
    return (
      house(left, houseWidth, top, isArched, wall) +
      windows(random, left, houseWidth, top + (isArched ? houseWidth / 2 : 28), spark, mix(colour, deep, 0.5))
    )
  })
  return sun + far + near
}

function row(
  random: () => number,
  tallness: number,
  gap: number,
  build: (left: number, houseWidth: number, top: number, isArched: boolean) => string,
): string {
  let houses = ''
  // Starting 30 to 70 left of the edge cuts the first house off instead of lining it up with the
  // picture.
  let left = -30 - random() * 40
  while (left < width) {
    const houseWidth = 104 + random() * 66
    const top = height - tallness - (random() - 0.5) * 120
    houses += build(left, houseWidth, top, random() < 0.28)
    // A gap of 0 adds nothing and also skips the draw, so the houses touch; a gap of 10 gives 10
    // to 50.
    left += houseWidth + (gap && gap + random() * 40)
  }
  return houses
}

function house(left: number, houseWidth: number, top: number, isArched: boolean, fill: string): string {
  const half = round(houseWidth / 2)
  // The arch is a half circle that starts half a width below top, so its crown reaches top, as
  // high as a flat roof would. Using the one rounded half for both radius and span keeps the span
  // at twice the radius.
  const roof = isArched
    ? `V${round(top + half)}a${half} ${half} 0 0 1 ${half * 2} 0`
    : `V${round(top)}H${round(left + houseWidth)}`
  return `<path d="M${round(left)} ${height}${roof}V${height}Z" fill="${fill}"/>`
}

function windows(
  random: () => number,
  left: number,
  houseWidth: number,
  top: number,
  lit: string,
  dark: string,
): string {
  const columns = houseWidth > 138 ? 3 : 2
  const size = 21
  // The gaps at the walls and between the panes are equal: a house 150 wide has 3 columns and gaps
  // of (150 - 63) / 4 = 21.75.
  const gap = (houseWidth - columns * size) / (columns + 1)
  let panes = ''
  for (let y = top; y < height - 20; y += 52) {
    for (let column = 0; column < columns; column++) {
      const [fill, opacity] = random() < 0.42 ? [lit, 0.95] : [dark, 0.7]
      const x = left + gap + column * (size + gap)
      panes += `<rect x="${round(x)}" y="${round(y)}" width="${size}" height="30" rx="2" fill="${fill}" opacity="${opacity}"/>`
    }
  }
  return panes
}

/** Solids on a table, lit from the left. */
function still({ random, palette, paints }: Easel): string {
  const { sky, haze, mid, deep, spark } = palette
  const table = 268
  const top = paints.across(mix(haze, sky, 0.35), mix(haze, mid, 0.25), 0, width)
  const recess = round(380 + random() * 60)
  const room =
    `<path d="M0 ${table}H${width}V${height}H0Z" fill="${top}"/>` +
    `<path d="M${recess} ${table}V118a84 84 0 0 1 168 0V${table}Z" fill="${sky}" opacity=".6"/>`

  // The light comes from the left, so the shadow is a slanted strip that starts near the foot and
  // runs 150 to the right and 46 down.
  const shadow = (x: number, base: number) =>
    `<path d="M${round(x - base / 2)} ${table + 58}h${base}l150 46h${-base}Z" fill="${deep}" opacity=".2"/>`
  const turned = (colour: string, light: number, dark: number, x: number, half: number) =>
    paints.across(mix(colour, '#ffffff', light), mix(colour, deep, dark), x - half, x + half)
  const solids = [
    function ball(x: number, colour: string) {
      const light = paints.around(mix(colour, '#ffffff', 0.42), colour, x - 24, table - 24, 92)
      return shadow(x, 104) + circle(x, table + 2, 62, light)
    },
    function cylinder(x: number, colour: string) {
      const side = `<path d="M${x - 42} ${table - 106}h84v154a42 14 0 0 1-84 0Z" fill="${turned(colour, 0.3, 0.3, x, 42)}"/>`
      const lid = `<ellipse cx="${x}" cy="${table - 106}" rx="42" ry="14" fill="${mix(colour, '#ffffff', 0.45)}"/>`
      return shadow(x, 80) + side + lid
    },
    function cone(x: number, colour: string) {
      const fill = turned(colour, 0.34, 0.28, x, 54)
      return `${shadow(x, 112)}<path d="M${x} ${table - 128}L${x + 60} ${table + 50}a60 16 0 0 1-120 0Z" fill="${fill}"/>`
    },
    function arch(x: number, colour: string) {
      // The outer line goes up, round and down, 108 wide; the inner one comes back through an
      // opening 40 wide, which leaves two legs of 34.
      const outer = `M${x - 54} ${table + 60}V${table - 48}a54 54 0 0 1 108 0V${table + 60}`
      const inner = `h-34V${table - 44}a20 20 0 0 0-40 0V${table + 60}Z`
      return `${shadow(x, 100)}<path d="${outer}${inner}" fill="${turned(colour, 0.3, 0.22, x, 54)}"/>`
    },
  ]
  // Three colours go to three of the four solids, so no colour repeats and one solid stays out.
  const colours = shuffle([spark, mid, deep], random)
  const shown = shuffle(solids, random)
    .slice(0, 3)
    .map((solid, place) => solid(round(186 + place * 138 + (random() - 0.5) * 18), colours[place] ?? spark))
  // The scaling spreads the solids as well as enlarging them: a centre at 186 lands at about 126,
  // and one at 462 at about 518. The room stays outside the group and keeps its own measure.
  return `${room}<g transform="translate(-138 -128) scale(1.42)">${shown.join('')}</g>`
}

function shuffle<Item>(items: Item[], random: () => number): Item[] {
  // Draws one random place per item before sorting, so the comparison stays consistent while the
  // sort runs. The array passed in keeps its order.
  return items
    .map((item) => ({ item, place: random() }))
    .sort((one, other) => one.place - other.place)
    .map(({ item }) => item)
}

function orbit({ random, palette, paints }: Easel): string {
  const { sky, haze, mid, deep, spark } = palette
  const x = 200 + random() * 240
  const y = 205 + random() * 40
  const planet = 86
  const ringOf = (number: number) => planet + number * 56

  const space = paints.around(mix(deep, mid, 0.5), deep, x, y, 460)
  let drawing = `<path d="M0 0H${width}V${height}H0Z" fill="${space}"/>`
  for (let star = 0; star < 34; star++) {
    drawing += circle(random() * width, random() * height, 0.8 + random() * 1.7, sky, 0.3 + random() * 0.6)
  }
  // The rings go from the widest to the narrowest and lie under the planet, which is painted after
  // them. Their radii are 254, 198 and 142, and the opacity rises inwards from 0.39 to 0.63.
  for (const ring of [3, 2, 1]) {
    const line = `stroke="${mix(haze, mid, 0.25)}" stroke-width="2" opacity="${round(0.75 - ring * 0.12)}"`
    drawing += `<circle cx="${round(x)}" cy="${round(y)}" r="${ringOf(ring)}" fill="none" ${line}/>`
  }
  const light = paints.around(mix(spark, '#ffffff', 0.4), mix(spark, mid, 0.35), x - 34, y - 36, 130)
  drawing += circle(x, y, planet, light)

  const start = random() * 6.3
  for (const ring of [1, 2, 3]) {
    let angle = start + ring * 2.2
    // Turned on until the moon is inside the picture.
    while (Math.abs(y + ringOf(ring) * Math.sin(angle) - height / 2) > 165) angle += 0.2
    const [moonX, moonY] = [x + ringOf(ring) * Math.cos(angle), y + ringOf(ring) * Math.sin(angle)]
    drawing += circle(moonX, moonY, 9 + random() * 13, ring === 2 ? sky : haze)
  }
  return drawing
}

function waves({ random, palette }: Easel): string {
  const { sky, spark } = palette
  const radius = 74
  const offset = random() * radius
  let drawing = ''
  for (let line = 0; line < 9; line++) {
    const y = 118 + line * 37
    const water = shadeAt(palette, line / 8)
    // Circles in a row touch, 148 apart, and odd rows move by half of that. The rows are just 37
    // apart, so each covers the lower part of the one above, and what stays visible looks like
    // scales.
    for (let x = -radius + (line % 2) * radius - offset; x < width + radius; x += radius * 2) {
      const colour = random() < 0.07 ? spark : water
      drawing +=
        circle(x, y, radius, colour) +
        circle(x, y, radius - 22, mix(colour, sky, 0.42)) +
        circle(x, y, radius - 44, mix(colour, sky, 0.12))
    }
  }
  return drawing
}

function leaves({ random, palette, paints }: Easel): string {
  const { haze, mid, deep, spark } = palette
  const light = paints.diagonal(mix(spark, '#ffffff', 0.3), spark)
  return [
    circle(196 + random() * 30, 112 + random() * 30, 58 + random() * 16, light),
    stem(palette, 90 + random() * 40, 440, -6 + random() * 10, 380, mix(haze, mid, 0.35), 1),
    stem(palette, 520 + random() * 50, 450, -16 + random() * 12, 330, mix(mid, deep, 0.2), 1),
    stem(palette, 300 + random() * 50, 470, 2 + random() * 14, 380, mix(mid, deep, 0.72), 1.12),
  ].join('')
}

function stem(
  { sky, deep }: Palette,
  x: number,
  y: number,
  lean: number,
  length: number,
  colour: string,
  scale: number,
): string {
  // The stem grows up from 0 0, and the group places, tilts and scales it, so the leaf positions
  // below are negative.
  const line = `<path d="M0 0V${-length}" stroke="${mix(colour, deep, 0.35)}" stroke-width="5" fill="none"/>`
  let drawing = `<g transform="translate(${round(x)} ${round(y)}) rotate(${round(lean)}) scale(${scale})">${line}`
  for (let pair = 0; pair < 6; pair++) {
    // With a length of 380 the pairs sit from -44 up to about -327, and their reach falls from 96
    // to 51.
    const at = -44 - (pair * (length - 40)) / 6
    for (const side of [1, -1]) {
      const reach = side * (96 - pair * 9)
      const upper = `C${round(reach * 0.3)} ${round(at - 52)} ${round(reach)} ${round(at - 50)} ${round(reach * 1.16)} ${round(at - 34)}`
      const lower = `C${round(reach * 0.9)} ${round(at + 4)} ${round(reach * 0.4)} ${round(at + 12)} 0 ${round(at)}Z`
      drawing += `<path d="M0 ${round(at)}${upper}${lower}" fill="${side > 0 ? colour : mix(colour, sky, 0.26)}"/>`
    }
  }
  return `${drawing}</g>`
}

function tiles({ random, palette }: Easel): string {
  const { sky, haze, mid, deep, spark } = palette
  const colours = [haze, mid, deep, spark, mix(sky, haze, 0.4)]
  const motifs = [
    (front: string) => `<path d="M0 0H80A80 80 0 0 1 0 80Z" fill="${front}"/>`,
    (front: string) => `<circle cx="40" cy="40" r="27" fill="${front}"/>`,
    (front: string) => `<path d="M0 40a40 40 0 0 1 80 0Z" fill="${front}"/>`,
    (front: string) => `<path d="M0 0L80 80H0Z" fill="${front}"/>`,
    (front: string, back: string) =>
      `<path d="M0 0H80A80 80 0 0 1 0 80Z" fill="${front}"/><path d="M0 0H40A40 40 0 0 1 0 40Z" fill="${back}"/>`,
    () => '',
  ]
  let last = -1
  // Leans towards the first colours and never takes one twice in a row.
  const nextColour = () => {
    let next = last
    // Multiplying two draws favours small numbers. The product stays under 6.5, so 5 and 6 wrap
    // round to 0 and 1. The starting value of -1 matches no colour, so the first draw passes at
    // once.
    while (next === last) next = Math.floor(random() * random() * 1.3 * colours.length) % colours.length
    last = next
    return colours[next] ?? haze
  }
  let drawing = ''
  for (let place = 0; place < 24; place++) {
    const [back, front] = [nextColour(), nextColour()]
    const motif = motifs[Math.floor(random() * motifs.length)]
    // A tile of 80 units times 1.3375 is 107, the pitch of the grid of 6 by 4. The turn stands
    // last in the transform and so acts first, about the tile's own centre. The ground reaches 1
    // unit past each side and covers the seams.
    const corner = `translate(${(place % 6) * 107} ${Math.floor(place / 6) * 107}) scale(1.3375)`
    const turn = `rotate(${Math.floor(random() * 4) * 90} 40 40)`
    drawing += `<g transform="${corner} ${turn}"><path d="M-1-1H81V81H-1Z" fill="${back}"/>${motif?.(front, back)}</g>`
  }
  return drawing
}

/** Three printed pages, fanned. */
function sheets({ random, palette, paints }: Easel): string {
  const { sky, mid, deep, spark } = palette
  const pages = [sky, spark, mid].map((paper, number) => {
    // Pages are 172 wide but start about 134 apart, so even with 16 of jitter each overlaps the
    // one before.
    const x = round(92 + number * 134 + random() * 16)
    const y = round(78 + random() * 44)
    // The three ranges, -13 to -5, -4 to 4 and 5 to 13, don't meet, so the fan opens in order.
    const lean = round(-13 + number * 9 + random() * 8)
    const ink = mix(paper, deep, paper === mid ? 0.5 : 0.55)
    const light = paints.across(mix(paper, '#ffffff', 0.28), paper, x, x + 172)
    const page =
      `<rect x="${x + 12}" y="${y + 16}" width="172" height="244" rx="6" fill="${deep}" opacity=".22"/>` +
      `<rect x="${x}" y="${y}" width="172" height="244" rx="6" fill="${light}"/>` +
      `<rect x="${x + 20}" y="${y + 24}" width="${round(70 + random() * 50)}" height="13" rx="3" fill="${ink}"/>`
    const lines = [0, 1, 2, 3, 4, 5].map((line) => {
      const length = line === 5 ? 60 : round(108 + random() * 24)
      return `<rect x="${x + 20}" y="${y + 58 + line * 22}" width="${length}" height="5" rx="2.5" fill="${ink}" opacity=".45"/>`
    })
    return `<g transform="rotate(${lean} ${x + 80} ${y + 130})">${page}${lines.join('')}</g>`
  })
  return `<g transform="translate(-78 -62) scale(1.3)">${pages.join('')}</g>`
}
