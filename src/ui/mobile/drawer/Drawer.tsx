import { useMergeRefs } from '@floating-ui/react'
import { type ComponentProps, useId, useRef } from 'react'
import { useServiceObserver } from '../../../core/base/service-hooks'
import { ShortcutKeys } from '../../../core/device/shortcut-keys'
import { classNames } from '../../kit/base/class-names'
import { PortalTo } from '../../kit/base/PortalTo'
import { BottomSheet, type BottomSheetHandle } from '../../kit/overlay/BottomSheet'
import { useDisplayMode } from '../use-display'
import './Drawer.css'
import { DrawerTitleId } from './DrawerHeader'

export type DrawerHandle = BottomSheetHandle

type DrawerProps = Omit<ComponentProps<typeof BottomSheet>, 'aria-labelledby' | 'displayMode'>

/**
 * The panel at the foot of the screen for choices, questions and short details. Whoever shows it takes it away
 * in `onClose`; the ref's `close` sends it off. Without a `DrawerHeader` it needs an `aria-label`.
 */
export function Drawer({ className, isBusy = false, ref, ...props }: DrawerProps) {
  const sheetRef = useRef<DrawerHandle>(null)
  const titleId = useId()
  const displayMode = useDisplayMode()
  const closeOnKey = (key: string) => {
    if (key === ShortcutKeys.close && !isBusy) sheetRef.current?.close()
  }
  // Shortcuts take any `input` for a text field, also a radio that has the focus.
  useServiceObserver('shortcuts', { onShortcutKey: closeOnKey, onShortcutKeyInInput: closeOnKey })

  return (
    <PortalTo target="#drawer-container">
      <DrawerTitleId value={titleId}>
        <BottomSheet
          {...props}
          ref={useMergeRefs([sheetRef, ref])}
          aria-labelledby={props['aria-label'] ? undefined : titleId}
          className={classNames('Drawer', className)}
          displayMode={displayMode}
          isBusy={isBusy}
        />
      </DrawerTitleId>
    </PortalTo>
  )
}
