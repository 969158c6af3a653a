import { useMergeRefs } from '@floating-ui/react'
import { type ReactNode, type Ref, useId, useMemo, useRef } from 'react'
import { useServiceObserver } from '../../../core/base/service-hooks'
import { ShortcutKeys } from '../../../core/device/shortcut-keys'
import { classNames } from '../../kit/base/class-names'
import { PortalTo } from '../../kit/base/PortalTo'
import { BottomSheet, type BottomSheetHandle } from '../../kit/overlay/BottomSheet'
import { useDisplayMode } from '../use-display'
import './Drawer.css'
import { DrawerTitleId } from './DrawerHeader'

export type DrawerHandle = BottomSheetHandle

export interface DrawerProps {
  /** What is read aloud of a drawer without a `DrawerHeader`. */
  'aria-label'?: string
  children: ReactNode
  className?: string
  /** False while something in the drawer is dragged. */
  isTouchEnabled?: boolean
  /** The drawer has left the screen. */
  onClose: () => void
  ref?: Ref<DrawerHandle>
}

/**
 * The panel at the foot of the screen for choices, questions and short details. Whoever shows it takes it away
 * in `onClose`; the ref's `close` sends it off.
 */
export function Drawer({ className, ref, ...props }: DrawerProps) {
  const sheetRef = useRef<DrawerHandle>(null)
  const titleId = useId()
  const displayMode = useDisplayMode()
  const keyObserver = useMemo(() => {
    const closeOnKey = (key: string) => {
      if (key === ShortcutKeys.close) sheetRef.current?.close()
    }
    return { onShortcutKey: closeOnKey, onShortcutKeyInInput: closeOnKey }
  }, [])
  useServiceObserver('shortcuts', keyObserver)

  return (
    <PortalTo target="#drawer-container">
      <DrawerTitleId value={titleId}>
        <BottomSheet
          {...props}
          ref={useMergeRefs([sheetRef, ref])}
          aria-labelledby={titleId}
          className={classNames('Drawer', className)}
          displayMode={displayMode}
        />
      </DrawerTitleId>
    </PortalTo>
  )
}
