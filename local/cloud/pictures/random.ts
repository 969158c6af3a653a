/** Numbers from 0 to 1, always the same ones for the same seed. */
export function seededRandom(seed: string): () => number {
  let state = hash(seed)
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let value = Math.imul(state ^ (state >>> 15), 1 | state)
    value = (value + Math.imul(value ^ (value >>> 7), 61 | value)) ^ value
    return ((value ^ (value >>> 14)) >>> 0) / 2 ** 32
  }
}

export function hash(text: string): number {
  let value = 0x9e3779b9
  for (const letter of text) value = Math.imul(value ^ letter.charCodeAt(0), 2654435761)
  return value >>> 0
}

/** The same choice for the same text. */
export function pick<Choice>(choices: readonly Choice[], text: string): Choice {
  return choices[hash(text) % choices.length] as Choice
}
