/** The room of an article's picture. It is there before the picture is, and stays when none comes. */
export function EntryPicture({ url }: { url?: string }) {
  // A list of thousands only loads what comes near the screen.
  return <img alt="" className="visual" src={url} loading="lazy" decoding="async" />
}
