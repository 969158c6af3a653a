/*
 * Lists the entries of `KeyboardShortcutHelp` in a drawer, one row each. The shortcut's text is
 * also the React key, so no two entries may share it.
 */
import { KeyboardShortcutHelp } from '../../../core/device/shortcut-keys'
import { Drawer } from './Drawer'
import { DrawerHeader } from './DrawerHeader'
import './KeyboardShortcutsDrawer.css'

export function KeyboardShortcutsDrawer({ onClose }: { onClose: () => void }) {
  return (
    <Drawer onClose={onClose}>
      <DrawerHeader>Keyboard shortcuts</DrawerHeader>
      {KeyboardShortcutHelp.map(({ keyboardShortcut, label }) => (
        <div key={keyboardShortcut} className="KeyboardShortcutsDrawer__item">
          <div className="KeyboardShortcutsDrawer__shortcut-key">{keyboardShortcut}</div>
          {label}
        </div>
      ))}
    </Drawer>
  )
}
