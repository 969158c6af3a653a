/*
 * Draws an empty drawer labelled "Appearance"; a close handler may be left out.
 */
import { Drawer } from '../../../ui/mobile/drawer/Drawer'

export function CustomFontDrawer({ onClose }: { onClose?: () => void }) {
  return (
    <Drawer aria-label="Appearance" onClose={() => onClose?.()}>
      {null}
    </Drawer>
  )
}
