/*
 * Finds the large pictures in a text and places a button on each, through a portal into the
 * element around the picture. An effect looks at the pictures that are already there and listens
 * for those that load later. Both ways lead through the same filter into one list in the state,
 * from which the buttons are rendered.
 */
import { memo, type RefObject, useEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { usePreference } from '../../../core/base/service-hooks'
import type { JSONEntry } from '../../../model/entry/entry'
import { shareOnPinterest } from '../../../model/share/share-pages'
import { Icon, PinterestSign } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import './PinButtons.css'

interface PinButtonsProps {
  bodyRef: RefObject<HTMLElement | null>
  entry: JSONEntry
  /** Smaller pictures have none. In px. */
  leastWidth: number
}

/** One on each large picture of a text, once it is loaded. */
export function PinButtons({ bodyRef, entry, leastWidth }: PinButtonsProps) {
  const [pinImage] = usePreference('pinImage')
  const [images, setImages] = useState<HTMLImageElement[]>([])

  useEffect(() => {
    const look = (image: EventTarget | null) => {
      // A picture that has not loaded has a naturalWidth of 0, so it is passed over here and
      // looked at again on its load event. The limit itself is too small: with a leastWidth of
      // 290, a picture of 290 px gets no button and one of 291 px does.
      if (!(image instanceof HTMLImageElement) || image.naturalWidth <= leastWidth) return
      if (/\/ad\/|doubleclick/.test(getAddress(image))) return
      // A picture can come by here twice, as when it loads again. Returning the same array then
      // keeps it from getting a second button.
      setImages((others) => (others.includes(image) ? others : [...others, image]))
    }
    const body = bodyRef.current
    for (const image of body?.querySelectorAll('img') ?? []) look(image)
    const onLoad = ({ target }: Event) => look(target)
    // Load events don't bubble, so the body can only notice them in the capture phase.
    body?.addEventListener('load', onLoad, true)
    return () => body?.removeEventListener('load', onLoad, true)
  }, [bodyRef, leastWidth])

  // The preference hides the buttons but doesn't stop the search, so they can appear at once when
  // it changes.
  if (pinImage !== 'yes') return null
  return images.map((image, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the list only grows, and may hold a picture twice
    <PinButton key={place} entry={entry} image={image} />
  ))
}

const PinButton = memo(function PinButton({ entry, image }: { entry: JSONEntry; image: HTMLImageElement }) {
  // Remembered from the first render, so the portal keeps its target. A picture without a parent
  // gets no button.
  const [holder] = useState(image.parentElement)
  const pin = () =>
    shareOnPinterest({
      url: entry.getBestLink({ fallback: true }),
      media: getAddress(image),
      description: image.title || undefined,
    })
  return (
    holder &&
    createPortal(
      <span className="PinButton">
        <Button
          aria-label="Save to Pinterest"
          iconStart={<Icon glyph={PinterestSign} color="secondary" />}
          importance="tertiary"
          size="medium"
          onClick={(event) => {
            // There may be a link around the picture.
            event.preventDefault()
            event.stopPropagation()
            pin()
          }}
        />
      </span>,
      holder,
    )
  )
})

/** As its publisher gave it. */
function getAddress({ dataset, src }: HTMLImageElement): string {
  return dataset.original || src
}
