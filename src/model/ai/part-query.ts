import { normalizeCompanyName } from '../text/company-name'
import type { LayerPart } from './layer'

/** Whether the found part is what the user is typing. In a search for one kind of thing it always is. */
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

/** The words themselves: quotes only tell the cloud to look for them as a phrase. */
export function stripQuotes(text: string): string {
  return text.replace(/["“”]/g, '')
}
