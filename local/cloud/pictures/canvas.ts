/**
 * Holds the size of a picture and helpers that write SVG as text. A form asks `Paints` for a fill,
 * which stores the gradient and answers a reference to it; the stored definitions are read out
 * with `toString`, after the last form is drawn.
 */
export const width = 640
export const height = 400

/** Collects the gradients of one picture while its forms are drawn. Each method answers a `fill`. */
export class Paints {
  private readonly gradients: string[] = []

  /** From upper left to lower right of the form itself. */
  diagonal(from: string, to: string): string {
    return this.add('linearGradient', 'x1="0" y1="0" x2="1" y2="1"', from, to)
  }

  /**
   * Measured in the picture's coordinates, so several forms can share one continuous gradient.
   * Without `y1` and `y2` it runs level.
   */
  across(from: string, to: string, left: number, right: number): string {
    return this.add(
      'linearGradient',
      `gradientUnits="userSpaceOnUse" x1="${round(left)}" x2="${round(right)}"`,
      from,
      to,
    )
  }

  down(from: string, to: string, top: number, bottom: number): string {
    const line = `x1="0" x2="0" y1="${round(top)}" y2="${round(bottom)}"`
    return this.add('linearGradient', `gradientUnits="userSpaceOnUse" ${line}`, from, to)
  }

  around(from: string, to: string, x: number, y: number, radius: number): string {
    const circle = `cx="${round(x)}" cy="${round(y)}" r="${round(radius)}"`
    return this.add('radialGradient', `gradientUnits="userSpaceOnUse" ${circle}`, from, to)
  }

  toString() {
    return this.gradients.join('')
  }

  private add(kind: string, geometry: string, from: string, to: string): string {
    // The number is taken before the push, giving `paint0`, `paint1` and so on. Ids are unique
    // within one `Paints` only.
    const id = `paint${this.gradients.length}`
    const stops = `<stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/>`
    this.gradients.push(`<${kind} id="${id}" ${geometry}>${stops}</${kind}>`)
    return `url(#${id})`
  }
}

export function circle(x: number, y: number, radius: number, fill: string, opacity = 1): string {
  const faint = opacity < 1 ? ` opacity="${round(opacity)}"` : ''
  return `<circle cx="${round(x)}" cy="${round(y)}" r="${round(radius)}" fill="${fill}"${faint}/>`
}

/**
 * Going back to a number drops trailing zeros: 3.101 becomes `3.1`, not `3.10`.
 */
export function round(value: number): number {
  return Number(value.toFixed(2))
}
