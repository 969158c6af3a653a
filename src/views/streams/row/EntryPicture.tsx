import { useState } from 'react'
import { useOnline } from '../../../ui/kit/media/use-online'

/** The room of an article's picture. It is there before the picture is, and stays when none comes. */
export function EntryPicture({ url }: { url?: string }) {
  const [brokenUrl, setBrokenUrl] = useState<string>()
  if (!url) return <div className="visual" />
  if (url === brokenUrl) return <BrokenPicture onOnline={() => setBrokenUrl(undefined)} />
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

/** An empty place instead of the browser's broken image, until the phone is online again. */
function BrokenPicture({ onOnline }: { onOnline: () => void }) {
  useOnline(onOnline)
  return <div className="visual" />
}
