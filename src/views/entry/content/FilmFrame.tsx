import { playerSandbox } from '../../../ui/kit/media/player-frame'

/** Plays a film on the page of its site's player. */
export function FilmFrame({ src, title }: { src: string; title: string }) {
  return (
    <iframe
      data-clean="yes"
      title={title}
      width="647"
      height="364"
      referrerPolicy="strict-origin-when-cross-origin"
      src={src}
      frameBorder="0"
      allow="accelerometer; autoplay; encrypted-media; gyroscope; picture-in-picture"
      allowFullScreen
      sandbox={playerSandbox}
    />
  )
}
