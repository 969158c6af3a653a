/**
 * Computes the samples one by one, then puts a 44-byte header before them whose sizes and rates
 * follow from the same two numbers.
 */
const rate = 8000
const seconds = 4

/** A foghorn, twice, as a WAV. */
export function makeSound(): Buffer<ArrayBuffer> {
  const samples = Buffer.alloc(rate * seconds)
  for (let at = 0; at < samples.length; at++) {
    const time = at / rate
    const blast = time % 2
    // Each two seconds, loudness rises for 0.125 s, fades over the last 0.25 s before 1.4, then is
    // silent. At 1.3 it is 0.4.
    const loudness = blast < 1.4 ? Math.min(1, blast * 8, (1.4 - blast) * 4) : 0
    const wave = Math.sin(time * 2 * Math.PI * 98) + 0.5 * Math.sin(time * 2 * Math.PI * 147)
    // The wave stays within 1.5, so samples lie between 23 and 233 and fit a byte.
    samples[at] = 128 + 70 * loudness * wave
  }
  const header = Buffer.alloc(44)
  header.write('RIFF', 0)
  header.writeUInt32LE(36 + samples.length, 4)
  header.write('WAVEfmt ', 8)
  header.writeUInt32LE(16, 16)
  // Plain samples on one channel, a byte each.
  header.writeUInt16LE(1, 20)
  header.writeUInt16LE(1, 22)
  header.writeUInt32LE(rate, 24)
  header.writeUInt32LE(rate, 28)
  header.writeUInt16LE(1, 32)
  header.writeUInt16LE(8, 34)
  header.write('data', 36)
  header.writeUInt32LE(samples.length, 40)
  return Buffer.concat([header, samples])
}
