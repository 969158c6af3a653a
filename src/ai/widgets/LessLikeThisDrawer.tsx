/*
 * Puts the selector of reasons for disliking an article into a drawer and lets the selector close
 * it.
 */
import { useRef } from 'react'
import type { JSONEntry } from '../../model/entry/entry'
import { Drawer, type DrawerHandle } from '../../ui/mobile/drawer/Drawer'
import { LessLikeThisSelector } from './LessLikeThisSelector'

interface LessLikeThisDrawerProps {
  entry: JSONEntry
  onClose: () => void
}

export function LessLikeThisDrawer({ entry, onClose }: LessLikeThisDrawerProps) {
  // The selector closes the drawer through this handle; the caller's `onClose` goes to the drawer
  // alone.
  const drawerRef = useRef<DrawerHandle>(null)
  return (
    <Drawer ref={drawerRef} aria-label="Less like this" className="LessLikeThisSelector" onClose={onClose}>
      <LessLikeThisSelector entry={entry} onClose={() => drawerRef.current?.close()} />
    </Drawer>
  )
}
