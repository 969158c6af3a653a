/**
 * A JPEG of a picture, given by its red, green and blue, point by point: blocks of 8 × 8 points as frequencies, the
 * fine ones stored roughly. No colours are shared between points, and the code tables are plain: larger than a
 * camera's file, and much simpler.
 */
export function encodeJpeg(pixels: Uint8ClampedArray, width: number, height: number): Buffer<ArrayBuffer> {
  const bits = new BitWriter()
  const block = new Float32Array(64)
  const previous = [0, 0, 0]
  for (let top = 0; top < height; top += 8) {
    for (let left = 0; left < width; left += 8) {
      for (const [plane, [red, green, blue, shift]] of planes.entries()) {
        for (let at = 0; at < 64; at++) {
          const x = Math.min(left + (at & 7), width - 1)
          const y = Math.min(top + (at >> 3), height - 1)
          const point = (y * width + x) * 3
          block[at] =
            red * (pixels[point] ?? 0) +
            green * (pixels[point + 1] ?? 0) +
            blue * (pixels[point + 2] ?? 0) -
            shift
        }
        previous[plane] = writeBlock(
          bits,
          block,
          plane === 0 ? lightSteps : colourSteps,
          previous[plane] ?? 0,
        )
      }
    }
  }
  return Buffer.concat([headerOf(width, height), bits.finish(), Buffer.from([0xff, 0xd9])])
}

/** Light, blueness and redness, as shares of red, green and blue; light is counted from the middle. */
const planes = [
  [0.299, 0.587, 0.114, 128],
  [-0.1687, -0.3313, 0.5, 0],
  [0.5, -0.4187, -0.0813, 0],
] as const

/** The places of a block from its coarsest frequency to its finest. */
const zigzag = Array.from({ length: 64 }, (_, place) => place).sort((one, other) => {
  const [rowOne, rowOther] = [one >> 3, other >> 3]
  const [sumOne, sumOther] = [rowOne + (one & 7), rowOther + (other & 7)]
  return sumOne - sumOther || (sumOne % 2 === 1 ? rowOne - rowOther : rowOther - rowOne)
})

/** How roughly each frequency is stored. The eye sees less of colours than of light. */
const lightSteps = stepsOf(3, 3)
const colourSteps = stepsOf(5, 8)

function stepsOf(base: number, growth: number): Float32Array {
  return Float32Array.from({ length: 64 }, (_, place) => base + growth * ((place >> 3) + (place & 7)))
}

const cosines = Float32Array.from({ length: 64 }, (_, at) => {
  const [frequency, place] = [at >> 3, at & 7]
  return Math.cos(((2 * place + 1) * frequency * Math.PI) / 16) * (frequency === 0 ? Math.SQRT1_2 : 1) * 0.5
})

const rows = new Float32Array(64)

/** Answers the block's average, from which the next one's is told. */
function writeBlock(bits: BitWriter, block: Float32Array, steps: Float32Array, previous: number): number {
  transform(block, rows)
  transform(rows, block)
  const average = levelAt(block, steps, 0)
  writeLevel(bits, averageCodes, 0, average - previous)
  let last = 63
  while (last > 0 && levelAt(block, steps, last) === 0) last--
  let zeros = 0
  for (let place = 1; place <= last; place++) {
    const level = levelAt(block, steps, place)
    if (level === 0) {
      zeros++
      continue
    }
    for (; zeros > 15; zeros -= 16) writeCode(bits, detailCodes, 0xf0)
    writeLevel(bits, detailCodes, zeros << 4, level)
    zeros = 0
  }
  if (last < 63) writeCode(bits, detailCodes, 0)
  return average
}

function levelAt(block: Float32Array, steps: Float32Array, place: number): number {
  const at = zigzag[place] ?? 0
  return Math.round((block[at] ?? 0) / (steps[at] ?? 1))
}

/** One direction of the cosine transform; the answer lies on its side, ready for the other direction. */
function transform(from: Float32Array, to: Float32Array) {
  for (let start = 0; start < 64; start += 8) {
    for (let frequency = 0; frequency < 8; frequency++) {
      // Both halves of a wave are alike, or mirrored.
      const mirror = frequency % 2 === 0 ? 1 : -1
      let sum = 0
      for (let at = 0; at < 4; at++) {
        const pair = (from[start + at] ?? 0) + mirror * (from[start + 7 - at] ?? 0)
        sum += pair * (cosines[frequency * 8 + at] ?? 0)
      }
      to[frequency * 8 + start / 8] = sum
    }
  }
}

/** Symbols by the length of their codes, the most frequent ones first. */
interface CodeTable {
  lengths: [length: number, symbols: number[]][]
  codes: Map<number, [code: number, length: number]>
}

function codesFor(lengths: CodeTable['lengths']): CodeTable {
  const codes: CodeTable['codes'] = new Map()
  let code = 0
  let reached = 0
  for (const [length, symbols] of lengths) {
    code <<= length - reached
    reached = length
    for (const symbol of symbols) codes.set(symbol, [code++, length])
  }
  return { lengths, codes }
}

const averageCodes = codesFor([[4, Array.from({ length: 12 }, (_, size) => size)]])

const frequent = [0x00, 0x01, 0x02, 0x11, 0x03]
const others = Array.from({ length: 256 }, (_, symbol) => symbol).filter(
  (symbol) =>
    !frequent.includes(symbol) && ((symbol & 15) < 11 || symbol === 0xf0) && (symbol & 15 || symbol === 0xf0),
)
const detailCodes = codesFor([
  [2, frequent.slice(0, 2)],
  [4, frequent.slice(2)],
  [10, others],
])

function writeCode(bits: BitWriter, { codes }: CodeTable, symbol: number) {
  const [code, length] = codes.get(symbol) ?? [0, 0]
  bits.write(code, length)
}

/** The number of a level's digits as a code, with what goes before it, then the digits. */
function writeLevel(bits: BitWriter, table: CodeTable, before: number, level: number) {
  const size = 32 - Math.clz32(Math.abs(level))
  writeCode(bits, table, before | size)
  bits.write(level < 0 ? level + (1 << size) - 1 : level, size)
}

class BitWriter {
  private bytes = Buffer.alloc(1 << 16)
  private length = 0
  private waiting = 0
  private count = 0

  write(value: number, size: number) {
    this.waiting = (this.waiting << size) | value
    this.count += size
    while (this.count >= 8) {
      this.count -= 8
      this.push((this.waiting >> this.count) & 255)
    }
    this.waiting &= (1 << this.count) - 1
  }

  finish(): Buffer {
    if (this.count > 0) this.write((1 << (8 - this.count)) - 1, 8 - this.count)
    return this.bytes.subarray(0, this.length)
  }

  /** A byte of ones would begin a new segment, so a zero follows it. */
  private push(byte: number) {
    if (this.length + 2 > this.bytes.length)
      this.bytes = Buffer.concat([this.bytes, Buffer.alloc(this.bytes.length)])
    this.bytes[this.length++] = byte
    if (byte === 255) this.bytes[this.length++] = 0
  }
}

function headerOf(width: number, height: number): Buffer<ArrayBuffer> {
  const segment = (kind: number, bytes: number[]) => [
    0xff,
    kind,
    (bytes.length + 2) >> 8,
    (bytes.length + 2) & 255,
    ...bytes,
  ]
  const steps = (id: number, table: Float32Array) =>
    segment(0xdb, [id, ...zigzag.map((place) => table[place] ?? 1)])
  const codes = (id: number, { lengths }: CodeTable) => {
    const counts = Array.from(
      { length: 16 },
      (_, at) => lengths.find(([length]) => length === at + 1)?.[1].length ?? 0,
    )
    return segment(0xc4, [id, ...counts, ...lengths.flatMap(([, symbols]) => symbols)])
  }
  const size = [height >> 8, height & 255, width >> 8, width & 255]
  return Buffer.from([
    ...[0xff, 0xd8],
    ...segment(0xe0, [...Buffer.from('JFIF\0'), 1, 1, 0, 0, 1, 0, 1, 0, 0]),
    ...steps(0, lightSteps),
    ...steps(1, colourSteps),
    ...segment(0xc0, [8, ...size, 3, ...[1, 0x11, 0], ...[2, 0x11, 1], ...[3, 0x11, 1]]),
    ...codes(0x00, averageCodes),
    ...codes(0x10, detailCodes),
    ...segment(0xda, [3, ...[1, 0], ...[2, 0], ...[3, 0], 0, 63, 0]),
  ])
}
