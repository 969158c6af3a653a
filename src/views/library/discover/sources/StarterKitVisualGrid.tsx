import type { Feed } from '../../../../model/library/feed'
import { Thumbnail } from '../../../../ui/kit/media/Thumbnail'
import './StarterKitVisualGrid.css'

const PICTURES = 4

/** The icons of the first sources that have one, as the picture of a starter kit. */
export function StarterKitVisualGrid({ items }: { items: Feed[] }) {
  return (
    <div className="StarterKitVisualGrid">
      {items
        .filter(({ title, visualUrl }) => title && visualUrl)
        .slice(0, PICTURES)
        .map(({ id, title, visualUrl }) => (
          <Thumbnail key={id} alt={title} className="StarterKitVisualGrid__visual" url={visualUrl} />
        ))}
    </div>
  )
}
