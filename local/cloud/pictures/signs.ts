/*
 * Draws a fixed little sign for each source as SVG text. The name picks a palette from signs and a
 * function from forms; drawSign fills the ground and lays the shapes of that function over it. The
 * names come from the shared palettes plus one entry added here, so a palette added there becomes
 * a sign name as well.
 */
import { type Palette, palettes } from './colours.ts'

/** The colours of each sign. Drawbridge publishes no pictures, so only its sign needs any. */
export const signs = {
  ...palettes,
  drawbridge: { sky: '#e8ecec', haze: '#b9c6c9', mid: '#5f7377', deep: '#2b3a42', spark: '#d9a441' },
}

export type SignName = keyof typeof signs

/** A source's own little sign: two forms on its colour. */
export function drawSign(source: SignName): string {
  const palette = signs[source]
  const ground = source === 'tidewright' || source === 'saltbox-kitchen' ? palette.mid : palette.deep
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40" width="120" height="120"><path d="M0 0h40v40H0Z" fill="${ground}"/>${forms[source](palette)}</svg>`
}

/**
 * Keyed by SignName, so a new palette does not compile until it has a form here. Each form draws
 * in the box of 40 by 40 and takes just the colours it needs.
 */
const forms: Record<SignName, (palette: Palette) => string> = {
  tidewright: ({ haze, spark }) =>
    `<path d="M0 26c7 0 7-5 13.3-5s6.3 5 13.3 5 6.3-5 13.4-5V40H0Z" fill="${haze}"/><circle cx="27" cy="13" r="6" fill="${spark}"/>`,
  'lantern-street': ({ haze, spark }) =>
    `<path d="M12 32V17a8 8 0 0 1 16 0v15Z" fill="${spark}"/><path d="M18 8h4v4h-4Z" fill="${haze}"/>`,
  copperfold: ({ haze, spark }) =>
    `<path d="M9 9h13v13H9Z" fill="${spark}"/><path d="M31 31H18a13 13 0 0 1 13-13Z" fill="${haze}"/>`,
  'pallas-dispatch': ({ sky, spark }) =>
    `<path d="M8 30L20 9l12 21Z" fill="${spark}"/><path d="M20 30l6-10.5L32 30Z" fill="${sky}"/>`,
  'hedgerow-notes': ({ haze, spark }) =>
    `<path d="M20 32C9 30 8 18 10 9c10 1 15 10 10 23Z" fill="${haze}"/><path d="M20 32c0-9 4-14 11-15 1 8-3 14-11 15Z" fill="${spark}"/>`,
  'slow-signal': ({ haze, spark }) =>
    `<circle cx="20" cy="20" r="12" fill="none" stroke="${haze}" stroke-width="2.5"/><circle cx="20" cy="20" r="5" fill="${spark}"/>`,
  'saltbox-kitchen': ({ sky, spark }) =>
    `<path d="M8 20h24a12 12 0 0 1-24 0Z" fill="${sky}"/><circle cx="20" cy="12" r="4" fill="${spark}"/>`,
  // The second bar ends at 24 and the spark block runs from 26.5 to 31, flush with the end of the
  // first bar.
  ledgerline: ({ haze, spark }) =>
    `<path d="M9 10h22v5H9ZM9 18h15v5H9ZM9 26h19v5H9Z" fill="${haze}"/><path d="M26.5 18H31v5h-4.5Z" fill="${spark}"/>`,
  drawbridge: ({ haze, spark }) =>
    `<path d="M9 30V9h4v4h4V9h6v4h4V9h4v21h-5v-6a6 6 0 0 0-12 0v6Z" fill="${haze}"/><path d="M14 32h12v3H14Z" fill="${spark}"/>`,
}
