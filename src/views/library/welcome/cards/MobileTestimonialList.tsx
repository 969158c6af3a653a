/*
 * Puts the testimonials side by side in a carousel and fits the number of cards and the padding to
 * the screen. Cards get an extra class on anything wider than a phone.
 */
import type { DisplayOrientation } from '../../../../core/device/resize'
import type { DisplayMode } from '../../../../model/display-mode'
import { MobileCarousel } from '../../../../ui/mobile/tabs/MobileCarousel'
import type { Testimonial } from './landing-testimonials'
import { TestimonialMobileCard } from './TestimonialMobileCard'
import './MobileTestimonialList.css'

interface MobileTestimonialListProps {
  displayMode: DisplayMode
  orientationMode: DisplayOrientation
  testimonials: readonly Testimonial[]
}

export function MobileTestimonialList({
  displayMode,
  orientationMode,
  testimonials,
}: MobileTestimonialListProps) {
  const isPhone = displayMode === 'phone'
  // Worked out for phones as well, but not used there: they take 1.1, one card and the edge of the
  // next. Other screens show 2.4 cards upright and 3.2 across.
  const tabletItems = orientationMode === 'portrait' ? 2.4 : 3.2
  // The name serves as the key, so no two testimonials may share one.
  return (
    <div className="MobileTestimonialList">
      <MobileCarousel displayItems={isPhone ? 1.1 : tabletItems} outerPadding={isPhone ? 24 : 32}>
        {testimonials.map((testimonial) => (
          <TestimonialMobileCard
            key={testimonial.name}
            testimonial={testimonial}
            className={isPhone ? undefined : 'MobileTestimonialList__testimonial'}
          />
        ))}
      </MobileCarousel>
    </div>
  )
}
