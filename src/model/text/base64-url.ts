/** Base64 in letters that need no encoding in an address. */
export function encodeBase64Url(text: string): string {
  return toBase64Url(new TextEncoder().encode(text))
}

export function toBase64Url(bytes: Uint8Array): string {
  return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '')
}
