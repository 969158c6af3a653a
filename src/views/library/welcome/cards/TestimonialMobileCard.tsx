/*
 * Draws one testimonial: picture, person, workplace and at most four lines of what they say.
 */
import { classNames } from '../../../../ui/kit/base/class-names'
import { H4 } from '../../../../ui/kit/base/Heading'
import { Text } from '../../../../ui/kit/base/Text'
import type { Testimonial } from './landing-testimonials'
import './TestimonialMobileCard.css'

interface TestimonialMobileCardProps {
  testimonial: Testimonial
  className?: string
}

export function TestimonialMobileCard({ testimonial, className }: TestimonialMobileCardProps) {
  const { avatar, description, name } = testimonial
  // "Name, Studio" becomes "Name" and " Studio"; HTML collapses the space in front. Anything after
  // a second comma is dropped, and without a comma the line of the company stays empty.
  const [person, company] = name.split(',')
  return (
    <div className={classNames('TestimonialMobileCard', className)}>
      <div className={`TestimonialMobileCard__avatar ${avatar}`} />
      <H4 tagName="h3" margin="none" className="TestimonialMobileCard__name">
        {person}
      </H4>
      <div className="TestimonialMobileCard__company">{company}</div>
      <Text size="04" color="tertiary" maxLines={4} className="TestimonialMobileCard__description">
        {description}
      </Text>
    </div>
  )
}
