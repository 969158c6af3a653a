/*
 * Pins a dot to a corner of the positioned element around and hands it to a coachmark, which is
 * shown beside it. The config is split on the way: corner, offsets and `zIndex` go to
 * `CornerAnchor`, while texts, steps, placement and the open state go to `Coachmark`.
 */
import type { Ref } from 'react'
import { Coachmark, type CoachmarkProps } from './Coachmark'
import { type Corner, CornerAnchor, type CornerAnchorProps } from './CornerAnchor'
import { NotificationDot } from './NotificationDot'

export interface CoachmarkConfig
  extends Pick<CoachmarkProps, 'description' | 'step' | 'title' | 'totalSteps'>,
    Pick<CornerAnchorProps, 'xOffset' | 'yOffset' | 'zIndex'> {
  corner: Corner
  pulse: boolean
  tooltipSide: CoachmarkProps['placement']
}

interface CoachmarkWithDotProps extends Pick<CoachmarkProps, 'isOpen' | 'onNextClick' | 'onOpenChange'> {
  config: CoachmarkConfig
  /**
   * Reaches the dot alone; anchor and coachmark are rendered all the same.
   */
  hidden?: boolean
  onDismiss: () => void
  ref?: Ref<HTMLDivElement>
  scrollTarget: HTMLElement | null
}

/** A dot on a corner of the positioned element around, and what it has to say. */
export function CoachmarkWithDot({
  config,
  hidden,
  onDismiss,
  ref,
  scrollTarget,
  ...props
}: CoachmarkWithDotProps) {
  // Null is allowed, so a caller may pass an element that is not mounted yet; until then neither
  // dot nor coachmark is there.
  if (!scrollTarget) return null
  // `place` keeps the offsets and `zIndex`. Where they are undefined, the defaults of
  // `CornerAnchor` apply.
  const { corner, description, pulse, step, title, tooltipSide, totalSteps, ...place } = config
  return (
    <CornerAnchor
      ref={ref}
      corner={corner}
      xOffset={place.xOffset}
      yOffset={place.yOffset}
      zIndex={place.zIndex}
    >
      <Coachmark
        {...props}
        title={title}
        description={description}
        step={step}
        totalSteps={totalSteps}
        placement={tooltipSide}
        scrollTarget={scrollTarget}
        onCloseClick={onDismiss}
        dot={<NotificationDot aria-label={title} hidden={hidden} large pulse={pulse ? 'radar' : 'none'} />}
      />
    </CornerAnchor>
  )
}
