import { type RefObject, useEffect, useState } from 'react'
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
    const body = bodyRef.current
    if (!body) return
    const look = () => {
      const isPinable = ({ dataset, naturalWidth, src }: HTMLImageElement) =>
        naturalWidth > leastWidth && !/\/ad\/|doubleclick/.test(dataset.original ?? src)
      setImages([...body.querySelectorAll('img')].filter(isPinable))
    }
    look()
    body.addEventListener('load', look, true)
    return () => body.removeEventListener('load', look, true)
  }, [bodyRef, leastWidth])

  if (pinImage !== 'yes') return null
  return images.map((image, place) => {
    const media = image.dataset.original || image.src
    const url = entry.getBestLink({ fallback: true })
    return (
      image.parentElement &&
      createPortal(
        <span className="PinButton">
          <Button
            aria-label="Save to Pinterest"
            iconStart={<Icon glyph={PinterestSign} color="secondary" />}
            importance="tertiary"
            size="medium"
            onClick={(event) => {
              event.preventDefault()
              event.stopPropagation()
              shareOnPinterest({ url, media, description: image.title || undefined })
            }}
          />
        </span>,
        image.parentElement,
        `${place} ${media}`,
      )
    )
  })
}
