import type { ReactNode, Ref } from 'react'

export type Corner = 'top-right' | 'top-left' | 'bottom-right' | 'bottom-left'

export interface CornerAnchorProps {
  children: ReactNode
  corner?: Corner
  ref?: Ref<HTMLDivElement>
  /** Inwards, in px or with a unit. */
  xOffset?: number | string
  yOffset?: number | string
  zIndex?: number
}

/** Puts the middle of its child on a corner of the positioned element around. */
export function CornerAnchor({
  children,
  corner = 'top-right',
  ref,
  xOffset = 0,
  yOffset = 0,
  zIndex = 1,
}: CornerAnchorProps) {
  const [vertical, horizontal] = corner.split('-') as ['top' | 'bottom', 'left' | 'right']
  const x = horizontal === 'right' ? '50%' : '-50%'
  const y = vertical === 'bottom' ? '50%' : '-50%'
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: keeps taps on the child from what lies beneath
    // biome-ignore lint/a11y/useKeyWithClickEvents: keys go to the child
    <div
      ref={ref}
      style={{
        position: 'absolute',
        [vertical]: yOffset,
        [horizontal]: xOffset,
        translate: `${x} ${y}`,
        zIndex,
      }}
      onClick={(event) => event.stopPropagation()}
    >
      {children}
    </div>
  )
}
