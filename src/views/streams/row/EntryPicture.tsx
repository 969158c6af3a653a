import { useEffect, useState } from 'react'

/** The room of an article's picture. It is there before the picture is, and stays when none comes. */
export function EntryPicture({ url }: { url?: string }) {
  const [brokenUrl, setBrokenUrl] = useState<string>()
  useEffect(() => {
    if (!brokenUrl) return
    const tryAgain = () => setBrokenUrl(undefined)
    addEventListener('online', tryAgain)
    return () => removeEventListener('online', tryAgain)
  }, [brokenUrl])

  if (!url || url === brokenUrl) return <div className="visual" />
  return (
    <img
      alt=""
      className="visual"
      src={url}
      // A list of thousands only loads what comes near the screen.
      loading="lazy"
      decoding="async"
      onError={() => setBrokenUrl(url)}
    />
  )
}
