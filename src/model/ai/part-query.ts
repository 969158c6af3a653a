import { normalizeCompanyName } from '../text/company-name'
import { straightenDoubleQuotes } from '../text/straighten-quotes'
import type { LayerPart } from './layer'

/** Whether a found part matches the typed text. In a search for a single type, all results do. */
export function matchesPartQuery(
  typed: string,
  found: Pick<LayerPart, 'label' | 'aliases'> | undefined,
  searchHint?: string,
): boolean {
  if (searchHint) return true
  const names = found ? [found.label ?? '', ...(found.aliases ?? [])] : []
  const start = normalizeCompanyName(typed)
  return names.map(normalizeCompanyName).some((name) => {
    return name.startsWith(start) && start.length >= name.length / 2
  })
}

/** Whether the keyword stands for a website. */
export function isSiteQuery(text: string | null | undefined): boolean {
  return Boolean(text?.startsWith('site:'))
}

export function stripQuotes(text: string): string {
  return straightenDoubleQuotes(text).replaceAll('"', '')
}

/** Removes the quotes around a phrase, which only tell the cloud to search for it as a whole. */
export function unquotePhrase(text: string): string {
  return text.replace(/^["“](.*)["”]$/s, '$1')
}
