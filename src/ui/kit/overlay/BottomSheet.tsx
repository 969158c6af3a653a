import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import type { DisplayMode } from '../../../model/display-mode'
import { SheetOverlay, type SheetOverlayProps } from './SheetOverlay'
import { useExit } from './use-exit'
import { usePull } from './use-pull'

export interface BottomSheetHandle {
  /** Ends in `onClose`, once, however often it is called. */
  close: () => void
  /** It is leaving, whoever sent it off. */
  isClosing: boolean
}

interface BottomSheetProps
  extends Pick<SheetOverlayProps, 'aria-label' | 'aria-labelledby' | 'children' | 'className'> {
  displayMode?: DisplayMode
  /** While the sheet waits for an answer that it will show, only its owner can close it. */
  isBusy?: boolean
  /** False while something in the sheet is dragged. */
  isTouchEnabled?: boolean
  /** The sheet has left the screen. */
  onClose: () => void
  ref?: Ref<BottomSheetHandle>
}

/** Can be pulled down with a finger. Whoever shows it takes it away in `onClose`. */
export function BottomSheet({
  displayMode = 'phone',
  isBusy = false,
  isTouchEnabled = true,
  onClose,
  ref,
  ...props
}: BottomSheetProps) {
  const sheetRef = useRef<HTMLDivElement>(null)
  const [isClosing, setIsClosing] = useState(false)
  const close = () => setIsClosing(true)
  useImperativeHandle(ref, () => ({ close, isClosing }))
  useExit(isClosing, sheetRef, onClose)
  const transform = usePull(sheetRef, {
    displayMode,
    isEnabled: isTouchEnabled && !isBusy,
    onPulledDown: close,
  })

  return (
    <SheetOverlay
      {...props}
      ref={sheetRef}
      isClosing={isClosing}
      transform={transform}
      onClose={() => !isBusy && close()}
    />
  )
}
