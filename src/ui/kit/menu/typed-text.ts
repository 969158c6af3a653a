const PAUSE = 1000

/** What has been typed to find a row by its first letters. A pause begins anew. */
export class TypedText {
  private text = ''
  private lastTypedAt = Number.NEGATIVE_INFINITY

  /** Returns the text so far. `repeats` counts a letter that was typed several times, which leads from row to row. */
  add(letter: string) {
    const now = performance.now()
    const text = this.text + letter
    const isRepeated = text.length > 1 && [...text].every((other) => other === letter)
    this.text = isRepeated || now - this.lastTypedAt <= PAUSE ? text : letter
    this.lastTypedAt = now
    return { text: this.text, repeats: isRepeated ? text.length : 0 }
  }

  clear() {
    this.text = ''
    this.lastTypedAt = Number.NEGATIVE_INFINITY
  }
}
