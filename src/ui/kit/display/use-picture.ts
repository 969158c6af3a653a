import { type CSSProperties, useEffect, useState } from 'react'

/** An address as the background of an element; nothing once it has proved not to load. */
export function usePicture(url: string | undefined): CSSProperties | undefined {
  const [brokenUrl, setBrokenUrl] = useState<string>()

  useEffect(() => {
    if (!url) return
    // A background says nothing when it fails. Both take the picture from the same request.
    const probe = new Image()
    probe.onerror = () => setBrokenUrl(url)
    probe.src = url
    return () => {
      probe.onerror = null
    }
  }, [url])

  return url && url !== brokenUrl ? { backgroundImage: cssUrl(url) } : undefined
}

/** Quoted, because addresses hold brackets; escaped, because they may hold quotes. */
export function cssUrl(address: string) {
  return `url("${address.replace(/["\\\n\r\f]/g, (character) => `\\${character.charCodeAt(0).toString(16)} `)}")`
}
