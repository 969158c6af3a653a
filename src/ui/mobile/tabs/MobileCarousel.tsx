import {
  Children,
  cloneElement,
  type HTMLAttributes,
  isValidElement,
  type ReactNode,
  type TouchEventHandler,
} from 'react'
import { classNames } from '../../kit/base/class-names'
import { useAvailableWidth } from '../use-display'
import './MobileCarousel.css'

interface MobileCarouselProps
  extends Pick<HTMLAttributes<HTMLElement>, 'onKeyDown' | 'onTouchStart' | 'role' | 'style'> {
  cardWidth?: number
  /** They are told their `width`. */
  children: ReactNode
  className?: string
  /** How many fit on the screen. With a fraction the last one is cut, which tells that there are more. */
  displayItems?: number
  /** Without the margin before the first card. */
  formatForTablet?: boolean
  innerPadding?: number
  /** Also when the phone takes the touch away. */
  onTouchEnd?: TouchEventHandler<HTMLElement>
  outerPadding?: number
}

/** A row of cards that scrolls sideways. */
export function MobileCarousel({
  cardWidth,
  children,
  className,
  displayItems,
  formatForTablet = false,
  innerPadding = 16,
  onTouchEnd,
  outerPadding = 16,
  ...attributes
}: MobileCarouselProps) {
  const cards = Children.toArray(children).filter(isValidElement<{ width?: number }>)
  const availableWidth = useAvailableWidth()
  const width = displayItems ? (availableWidth - outerPadding) / displayItems : cardWidth
  const lastPadding = cardWidth ? innerPadding : outerPadding
  const rowStyle = {
    width: width && cards.length * width + outerPadding,
    paddingLeft: outerPadding,
  }
  return (
    <div
      {...attributes}
      onTouchEnd={onTouchEnd}
      onTouchCancel={onTouchEnd}
      className={classNames('MobileCarousel', formatForTablet && 'MobileCarousel--tablet', className)}
    >
      <div className="MobileCarousel__content" style={formatForTablet ? undefined : rowStyle}>
        {cards.map((card, place) => (
          <div
            key={card.key}
            className="MobileCarousel__slot"
            style={{ width, paddingRight: place < cards.length - 1 ? innerPadding : lastPadding }}
          >
            {cloneElement(card, { width })}
          </div>
        ))}
      </div>
    </div>
  )
}
