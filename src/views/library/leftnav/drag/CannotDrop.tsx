/*
 * Tells in a drawer why a team folder stays where it is. Ok closes the drawer through its handle
 * instead of calling `onClose`, which is left to the drawer, so that the sheet's owner hears of
 * the closing from one place.
 */
import { useRef } from 'react'
import { Button } from '../../../../ui/kit/base/Button'
import { Text } from '../../../../ui/kit/base/Text'
import { Drawer, type DrawerHandle } from '../../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../../ui/mobile/drawer/DrawerHeader'

/** Why a folder of the team can't become personal. */
export function CannotDrop({ onClose }: { onClose: () => void }) {
  const drawerRef = useRef<DrawerHandle>(null)
  return (
    <Drawer ref={drawerRef} onClose={onClose}>
      <DrawerHeader>You can not move this Team Folder to your personal space</DrawerHeader>
      <Text size="02" marginBottom={500}>
        Other members of your team are following it
      </Text>
      <Button fullWidth label="Ok" onClick={() => drawerRef.current?.close()} />
    </Drawer>
  )
}
