import { normalizeText } from './diacritics'

const companySuffix = /(,\s?|\b)(llc|inc|ltd|co|corp)\.?$/i

/** A key by which company names are compared: "Initech-Systems, Inc." is "initech systems". */
export function normalizeCompanyName(name: string): string {
  return normalizeText(dashesToSpaces(name.replace(companySuffix, '').trim()))
}

export function dashesToSpaces(text: string): string {
  return text.replaceAll('-', ' ').trim()
}
