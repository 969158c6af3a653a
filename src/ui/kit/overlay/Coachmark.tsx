/*
 * Shows a title, an optional description and the place in a tour in a popover at its dot. Its
 * owner decides through `isOpen` whether it shows; wishes of the popover to open or close pass
 * through `changeOpen`, which also notes whether the focus may move into it. While it is open,
 * scrolling the target or resizing the window asks the owner to close it.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { ButtonLink } from '../base/ButtonLink'
import { Flex } from '../base/Flex'
import { Text } from '../base/Text'
import { InheritText } from '../display/InheritText'
import { CloseButton } from './CloseButton'
import styles from './Coachmark.module.css'
import { Popover, type PopoverProps } from './Popover'

export interface CoachmarkProps extends Pick<PopoverProps, 'isOpen' | 'onOpenChange' | 'placement'> {
  title: string
  description?: ReactNode
  /** The anchor. */
  dot: PopoverProps['button']
  /** What scrolls under the anchor. */
  scrollTarget: HTMLElement
  /** The first step of a tour is 1. */
  step?: number
  /**
   * Step 2 of 3 reads "2/3" with "Next", step 3 reads "3/3" with "Done". With `step` left at 0,
   * neither the count nor the button is drawn, even if `onNextClick` is given.
   */
  totalSteps?: number
  /**
   * The cross calls this alone and not `onOpenChange`, so the owner has to set `isOpen` itself
   * here.
   */
  onCloseClick: () => void
  /** Leads to the next step, and away from the last one. */
  onNextClick?: () => void
}

/** Explains what its dot marks. */
export function Coachmark({
  title,
  description,
  dot,
  isOpen = false,
  onOpenChange,
  placement,
  scrollTarget,
  step = 0,
  totalSteps = 0,
  onCloseClick,
  onNextClick,
}: CoachmarkProps) {
  // Starts false and turns true when the popover asks to open. A coachmark that its owner opens
  // from the start therefore leaves the focus where it is.
  const [isAsked, setIsAsked] = useState(false)
  const changeOpen = (willOpen: boolean) => {
    setIsAsked(willOpen)
    onOpenChange(willOpen)
  }
  // Calls the newest `onOpenChange` without being a dependency, so the listeners below aren't
  // replaced on each render.
  const close = useEffectEvent(() => changeOpen(false))
  useEffect(() => {
    if (!isOpen) return
    const onMove = () => close()
    scrollTarget.addEventListener('scroll', onMove)
    addEventListener('resize', onMove)
    return () => {
      scrollTarget.removeEventListener('scroll', onMove)
      removeEventListener('resize', onMove)
    }
  }, [isOpen, scrollTarget])

  return (
    <Popover
      button={dot}
      caret
      className={styles.coachmark}
      color="accent"
      // One that comes by itself may meet somebody who is writing, or in a menu.
      disableFocus={!isAsked}
      isOpen={isOpen}
      onOpenChange={changeOpen}
      placement={placement}
      role="dialog"
      shouldAutoUpdate={false}
    >
      <Flex direction="column" align="stretch" gap="s">
        <Text size="02" color="inherit" bold className={styles.title}>
          {title}
        </Text>
        {description && <InheritText>{description}</InheritText>}
        {step > 0 && (
          <Flex justify="space-between">
            <span>{`${step}/${totalSteps}`}</span>
            {onNextClick && (
              <ButtonLink bold className="touchable" color="inherit" onClick={onNextClick}>
                {step < totalSteps ? 'Next' : 'Done'}
              </ButtonLink>
            )}
          </Flex>
        )}
      </Flex>
      <CloseButton className={styles.close} color="lightest" onClick={onCloseClick} />
    </Popover>
  )
}
