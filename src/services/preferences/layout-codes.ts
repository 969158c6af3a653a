import { LayoutByOverviewSize, OverviewSizeByLayout } from '../../model/preferences/entry-layouts'

/** The preferences that are saved as codes, with the codes that older clients have left behind. */
const OLD_CODES: Readonly<Record<string, Record<string, string> | undefined>> = {
  'entryOverviewSize.desktop': { '1': '0', '6': '5', '7': '5' },
  'entryOverviewSize.mobile': { '10': '0' },
}

export function encodeLayout(name: string, value: unknown): unknown {
  return OLD_CODES[name] ? new Map<unknown, string>(Object.entries(OverviewSizeByLayout)).get(value) : value
}

export function decodeLayout(name: string, saved: unknown): unknown {
  const oldCodes = OLD_CODES[name]
  if (!oldCodes) return saved
  const code = String(saved)
  return LayoutByOverviewSize[oldCodes[code] ?? code] ?? 'magazine'
}
