/** Five colours from light to dark, and one that shines. */
export interface Palette {
  sky: string
  haze: string
  mid: string
  deep: string
  spark: string
}

/** Every source has its own: it is recognised by colour before its name is read. */
export const palettes = {
  tidewright: { sky: '#e9eee6', haze: '#a9cbc3', mid: '#4f8d8c', deep: '#17454d', spark: '#ee8a61' },
  'lantern-street': { sky: '#f8e6cf', haze: '#eeb587', mid: '#b35f58', deep: '#3c2b4a', spark: '#f8c65a' },
  copperfold: { sky: '#efe6da', haze: '#d9a983', mid: '#a65c3f', deep: '#2c3540', spark: '#86b4b2' },
  'pallas-dispatch': { sky: '#ebe9e2', haze: '#a8bac6', mid: '#587490', deep: '#22334a', spark: '#dd6a45' },
  'hedgerow-notes': { sky: '#f1f0dc', haze: '#bccb95', mid: '#6c9262', deep: '#24452f', spark: '#e9ae3f' },
  'slow-signal': { sky: '#ede6ee', haze: '#b0a2d0', mid: '#5f579b', deep: '#1f1d45', spark: '#f6b99c' },
  'saltbox-kitchen': { sky: '#faeeda', haze: '#f0c671', mid: '#dc6a41', deep: '#5a3420', spark: '#94a35a' },
  ledgerline: { sky: '#f0ebdf', haze: '#cdbd9a', mid: '#8a6d55', deep: '#33293a', spark: '#c94f4a' },
} satisfies Record<string, Palette>

export type PaletteName = keyof typeof palettes

/** The colour that lies `share` of the way from one to the other. */
export function mix(from: string, to: string, share: number): string {
  const channel = (colour: string, at: number) => Number.parseInt(colour.slice(at, at + 2), 16)
  const mixed = [1, 3, 5].map((at) => {
    const value = channel(from, at) + (channel(to, at) - channel(from, at)) * share
    return Math.round(value).toString(16).padStart(2, '0')
  })
  return `#${mixed.join('')}`
}

/** From the haze of the far distance (0) to the dark of the foreground (1). */
export function shadeAt({ haze, mid, deep }: Palette, nearness: number): string {
  return nearness < 0.5 ? mix(haze, mid, nearness * 2) : mix(mid, deep, nearness * 2 - 1)
}
