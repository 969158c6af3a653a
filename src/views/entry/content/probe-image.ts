/** Whether the picture can be seen. Where it may, one that does not load is asked for at its publisher's own address. */
export async function probeImage(
  image: HTMLImageElement,
  { allowNonSecureImages = false } = {},
): Promise<boolean> {
  if (await waitForImageLoad(image)) return true
  const { original } = image.dataset
  if (!allowNonSecureImages || !image.isConnected || !original || original === image.getAttribute('src')) {
    return false
  }
  return waitForImageLoad(image, original)
}

/** With another address, it is loaded from there. */
export function waitForImageLoad(image: HTMLImageElement, address?: string): Promise<boolean> {
  const current = image.getAttribute('src')
  if (!current && !address) return Promise.resolve(false)
  const isOther = address !== undefined && address !== current
  if (!isOther && image.complete) return Promise.resolve(image.naturalWidth > 0 && image.naturalHeight > 0)
  return new Promise((resolve) => {
    const life = new AbortController()
    const settle = (isLoaded: boolean) => {
      life.abort()
      resolve(isLoaded)
    }
    image.addEventListener('load', () => settle(true), life)
    image.addEventListener('error', () => settle(false), life)
    if (isOther) image.src = address
  })
}
