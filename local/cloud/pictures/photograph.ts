/*
 * Computes a landscape pixel by pixel from a palette and a seed and hands the bytes to the JPEG
 * encoder. The seed first fixes the sun, the shore, water or meadow, and one height line per
 * ridge; the loop then finds what each pixel sees and mixes ground, air, glow and grain. Heights
 * are shares of the picture, counted down from the top. The generator moves on with each call, so
 * the order of the draws is part of the result.
 */
import { type PaletteName, palettes } from './colours.ts'
import { encodeJpeg } from './jpeg.ts'
import { hash, seededRandom } from './random.ts'

type Colour = [red: number, green: number, blue: number]

/**
 * A landscape as a camera would store it: hills behind one another, haze between them, a low sun, and water or a
 * meadow in front. No two seeds give the same one.
 */
export function takePhotograph(
  paletteName: PaletteName,
  seed: string,
  width: number,
  height: number,
): Buffer<ArrayBuffer> {
  const { sky, haze, mid, deep, spark } = palettes[paletteName]
  const random = seededRandom(paletteName + seed)
  const salt = hash(paletteName + seed) % 9973
  const [top, horizon, far, near, sun] = [haze, sky, mid, deep, spark].map(readColour) as [
    Colour,
    Colour,
    Colour,
    Colour,
    Colour,
  ]
  const sunX = 0.15 + random() * 0.7
  const sunY = 0.16 + random() * 0.2
  const shore = 0.68 + random() * 0.14
  const isWater = random() < 0.5
  // Distance 0 is the farthest ridge and 3 the nearest. With the shore at 0.7 their bases run from
  // 0.34 to 0.64, before a random share of up to 0.04, and nearer ridges swing less.
  const ridges = [0, 1, 2, 3].map((distance) => {
    const base = 0.34 + (shore - 0.36) * (distance / 3.4) + random() * 0.04
    const swing = 0.2 - distance * 0.035
    return Float32Array.from({ length: width }, (_, x) => {
      const along = (x / width) * (2.2 + distance)
      return (
        base + swing * (cloud(along, distance * 7.3, salt) - 0.5) + 0.012 * noise(along * 40, distance, salt)
      )
    })
  })

  const pixels = new Uint8ClampedArray(width * height * 3)
  let point = 0
  for (let row = 0; row < height; row++) {
    const y = row / height
    const inWater = isWater && y > shore
    // Water shows what lies above the shore, mirrored and squeezed: a point 0.1 below the shore
    // looks 0.16 above it.
    const seenY = inWater ? shore - (y - shore) * 1.6 : y
    for (let column = 0; column < width; column++) {
      const x = column / width
      const ripple = inWater ? (noise(x * 30, y * 190, salt) - 0.5) * 0.05 * (y - shore + 0.1) * 10 : 0
      const seenColumn = Math.min(width - 1, Math.max(0, Math.round((x + ripple) * width)))
      // Tries the nearest ridge first and steps back while the point lies above its line; -1 means
      // that just sky is left.
      let distance = 3
      while (distance >= 0 && seenY + ripple <= (ridges[distance]?.[seenColumn] ?? 1)) distance--
      const glow = 1 / (1 + 34 * ((x - sunX) ** 2 * 2 + (seenY - sunY) ** 2 * 4))
      const texture = (grains[((row + salt) & 255) * 256 + ((column + salt) & 255)] ?? 0) - 0.5
      let nearness = distance < 0 ? 0 : (distance + 1) / 4
      if (!isWater && y > shore) nearness = 1
      const light = 1 + texture * (0.05 + nearness * 0.3) - 0.25 * ((x - 0.5) ** 2 + (y - 0.5) ** 2)
      // Far ridges fade into the air: the fog is 0.55 at distance 0 and 0.1 at distance 3.
      const fog = distance < 0 ? 1 - noise(x * 5, y * 9, salt) * 0.4 * (1 - y) : 0.7 - nearness * 0.6
      for (let channel = 0; channel < 3; channel++) {
        const ground = (far[channel] ?? 0) * (1 - nearness) + (near[channel] ?? 0) * nearness
        const air = (top[channel] ?? 0) * (1 - seenY * 1.6) + (horizon[channel] ?? 0) * seenY * 1.6
        const colour =
          distance < 0 && nearness === 0 ? air * fog + 255 * (1 - fog) : ground * (1 - fog) + air * fog
        const lit = colour + ((sun[channel] ?? 0) - colour * 0.4) * glow * (distance < 0 ? 0.8 : 0.3)
        pixels[point++] = lit * light * (inWater ? 0.88 : 1)
      }
    }
  }
  return encodeJpeg(pixels, width, height)
}

/** What a film has everywhere. */
const grains = Float32Array.from({ length: 65_536 }, (_, at) => noise((at & 255) / 3, (at >> 8) / 2, 0))

function readColour(hex: string): Colour {
  const value = Number.parseInt(hex.slice(1), 16)
  return [value >> 16, (value >> 8) & 255, value & 255]
}

/** From 0 to 1, smooth between the points of a grid. */
function noise(x: number, y: number, salt: number): number {
  const [column, row] = [Math.floor(x), Math.floor(y)]
  const [right, down] = [soften(x - column), soften(y - row)]
  const above = grain(column, row, salt) * (1 - right) + grain(column + 1, row, salt) * right
  const below = grain(column, row + 1, salt) * (1 - right) + grain(column + 1, row + 1, salt) * right
  return above * (1 - down) + below * down
}

/**
 * The weights add up to 1, so the sum keeps to the range of noise.
 */
function cloud(x: number, y: number, salt: number): number {
  return (
    noise(x, y, salt) * 0.6 +
    noise(x * 2.3, y * 2.3, salt + 1) * 0.28 +
    noise(x * 5.1, y * 5.1, salt + 2) * 0.12
  )
}

function soften(share: number): number {
  return share * share * (3 - 2 * share)
}

function grain(column: number, row: number, salt: number): number {
  let value = Math.imul(column, 374761393) + Math.imul(row, 668265263) + Math.imul(salt, 2147483647)
  value = Math.imul(value ^ (value >>> 13), 1274126177)
  // The unsigned shift drops the sign, so the result runs from 0 up to, but not including, 1.
  return ((value ^ (value >>> 16)) >>> 0) / 2 ** 32
}
