import type { MouseEvent, ReactNode } from 'react'
import type { DisplayMode } from '../../../model/display-mode'
import { classNames } from '../../kit/base/class-names'
import { H1 } from '../../kit/base/Heading'
import './MobileHeader.css'

export interface MobileHeaderProps {
  /** Buttons, which answer by their `onClick`: links and submit buttons do nothing here. */
  actionsLeft?: ReactNode
  actionsRight?: ReactNode
  className?: string
  displayMode?: DisplayMode
  /** On a tablet the header is a part of the page, and this is the bar that takes its place once it has scrolled away. */
  isSticky?: boolean
  /** The header was tapped beside its buttons. */
  onScrollBackToTop?: () => void
  title?: ReactNode
  titleAlign?: 'center' | 'left'
}

export function MobileHeader({
  actionsLeft,
  actionsRight,
  className,
  displayMode,
  isSticky = false,
  onScrollBackToTop,
  title,
  titleAlign = 'center',
}: MobileHeaderProps) {
  const isTablet = displayMode === 'tablet'
  const isInline = isTablet && !isSticky
  const left = <Actions className="MobileHeader__action-left">{actionsLeft}</Actions>
  const right = <Actions className="MobileHeader__action-right">{actionsRight}</Actions>
  const titleClass = classNames(
    'MobileHeader__title',
    !isInline && `MobileHeader__title--${titleAlign}`,
    !isInline && !actionsLeft && !actionsRight && 'MobileHeader__title--no-actions',
  )
  const heading = title && (
    <H1 tagName="h1" margin="none" className={titleClass}>
      {title}
    </H1>
  )

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: saves a long way up; a keyboard has a key for it
    <header
      ref={isInline ? undefined : balanceSides}
      className={classNames(
        'MobileHeader',
        isTablet && 'MobileHeader--tablet',
        isInline && 'MobileHeader--inline',
        className,
      )}
      onClick={onScrollBackToTop}
    >
      {left}
      {isInline ? (
        <div className="MobileHeader__title-container">
          {heading}
          {right}
        </div>
      ) : (
        <>
          {heading}
          {right}
        </>
      )}
    </header>
  )
}

function Actions({ children, className }: { children: ReactNode; className: string }) {
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: keeps the taps of its buttons from the header
    // biome-ignore lint/a11y/useKeyWithClickEvents: keeps the taps of its buttons from the header
    <div className={className} onClick={keepFromHeader}>
      {children}
    </div>
  )
}

/** Makes both sides as wide as the wider one, so that a long title stays in the middle of the bar. */
function balanceSides(header: HTMLElement) {
  const sides = [
    ...header.querySelectorAll<HTMLElement>('.MobileHeader__action-left, .MobileHeader__action-right'),
  ]
  const resizes = new ResizeObserver(() => {
    const width = Math.max(...sides.map((side) => side.offsetWidth))
    // Long labels would leave the title no room.
    const isTooWide = width > header.clientWidth * 0.4
    header.style.setProperty('--side-width', isTooWide ? 'max-content' : `${width}px`)
  })
  for (const element of [header, ...sides]) resizes.observe(element)
  return () => resizes.disconnect()
}

function keepFromHeader(event: MouseEvent<HTMLElement>) {
  // A tap between the buttons is one on the header.
  if (event.target === event.currentTarget) return
  event.stopPropagation()
  // React also bubbles clicks from a drawer that a button has opened in a portal; its fields need their default.
  if (event.currentTarget.contains(event.target as Node)) event.preventDefault()
}
