/** An address from outside, when a link may open it. Only the web counts; "//…" is a page of https. */
export function getWebAddress(text: string | null | undefined): string | undefined {
  const address = text?.trim() ?? ''
  if (/^\/\/[^/]/.test(address)) return `https:${address}`
  return /^https?:\/\/[^/]/i.test(address) ? address : undefined
}
