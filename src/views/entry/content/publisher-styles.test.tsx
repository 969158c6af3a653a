/*
 * Checks which declarations of a style attribute survive tameStyles, by their effect and not by
 * their wording. Each row gives an element, its style and the style that should be left of it.
 * Both are drawn, the first is tamed, and the computed styles of the two must agree in every
 * property. So a row holds however the browser splits or rewrites a shorthand.
 */
import { expect, test } from 'vitest'
import { tameStyles } from './publisher-styles'

// A row without a third value expects that nothing of its look is lost, because the parameter then
// falls back to the style itself.
test.each([
  // Shorthands keep what is allowed of them.
  ['p', 'font: bold 12px/2 a; margin: 0 auto; white-space: nowrap; text-decoration: underline'],
  ['p', 'border: 1px solid red; border-radius: 4px; list-style: square inside'],
  ['p', 'border: 1px dotted red; border-radius: 4px', 'border: 1px dotted red'],
  ['p', 'text-box: trim-both cap alphabetic; columns: 2; translate: 9px; color: red', 'color: red'],
  ['p', 'aspect-ratio: 1; max-width: min-content; color: red', 'color: red'],
  // A bar of 30 % stays one.
  ['p', 'background: linear-gradient(red, red) 0 0 / 30% no-repeat; border-spacing: 4px'],
  // Nothing vanishes that could be read.
  ['p', 'background: linear-gradient(red, blue); -webkit-background-clip: text; color: transparent', ''],
  ['p', 'background: var(--a, black); color: white; padding: 4px', 'padding: 4px'],
  ['p', 'color: transparent; max-height: 0'],
  ['p', 'display: initial; float: inherit', ''],
  ['p', 'display: --a()', ''],
  ['p', 'display: grid; gap: 4px', 'display: block; gap: 4px'],
  ['p', 'display: inline-grid', 'display: inline-block'],
  // Ring charts are made of dashes, and of arrows only the ends are drawn.
  ['circle', 'stroke: red; stroke-dasharray: 30 70; transform: rotate(-90deg)'],
  ['circle', 'r: 4px; cx: 4px; scale: 2; vector-effect: non-scaling-stroke; writing-mode: vertical-lr'],
  ['path', 'marker: url("#a")', 'marker-start: url("#a"); marker-end: url("#a")'],
  ['path', 'clip-path: url("#user-content-a"); marker-end: url("#user-content-b")'],
  ['p', 'stroke: red; mask: none; mix-blend-mode: multiply', ''],
])('of the style of a %s, %j leaves the look %j', (name, style, left = style) => {
  const isDrawn = name !== 'p'
  const draw = (style: string) => {
    const holder = document.createElement('div')
    // Single quotes enclose the attribute, as some rows have double quotes within url().
    holder.innerHTML = isDrawn ? `<svg><${name} style='${style}'/></svg>` : `<p style='${style}'>a</p>`
    return holder
  }
  const [cleaned, expected] = [draw(style), draw(left)]
  tameStyles(cleaned)
  // Computed styles need elements that stand in the document. Replacing all children also clears
  // away what the row before has left.
  document.body.replaceChildren(cleaned, expected)
  const readLook = (holder: Element) => {
    const look = getComputedStyle(holder.querySelector(name) as Element)
    // Copied into a plain object by property name, so that a failure shows which property differs.
    return Object.fromEntries([...look].map((name) => [name, look.getPropertyValue(name)]))
  }
  expect(readLook(cleaned)).toEqual(readLook(expected))
})
