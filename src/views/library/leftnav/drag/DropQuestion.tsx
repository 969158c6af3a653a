/*
 * Asks in a small drawer whether a move should go ahead, and hands the choice to `answer`; a
 * second drawer tells that a team folder can't be moved. Closing also counts as a no, so Confirm
 * can lead to `answer(true)` and then `answer(false)`. Whoever passes `answer` has to keep the
 * first call, as the resolver of a promise does.
 */
import { useRef } from 'react'
import { Button } from '../../../../ui/kit/base/Button'
import { ButtonRow } from '../../../../ui/kit/base/ButtonRow'
import { Text } from '../../../../ui/kit/base/Text'
import { Drawer, type DrawerHandle } from '../../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../../ui/mobile/drawer/DrawerHeader'

interface DropQuestionProps {
  title: string
  detail: string
  /** However the question is closed. */
  answer: (isConfirmed: boolean) => void
  onClose: () => void
}

/** Before something moves to another folder, or between personal and team space. */
export function DropQuestion({ title, detail, answer, onClose }: DropQuestionProps) {
  const drawerRef = useRef<DrawerHandle>(null)

  // Answers before it closes, because closing answers no: the other way round, a confirmation
  // could arrive as a refusal.
  function choose(isConfirmed: boolean) {
    answer(isConfirmed)
    drawerRef.current?.close()
  }
  return (
    <Drawer
      ref={drawerRef}
      className="small"
      onClose={() => {
        // The first answer counts.
        answer(false)
        // After the answer, so that the owner has it by the time it removes the sheet.
        onClose()
      }}
    >
      <DrawerHeader>{title}</DrawerHeader>
      {detail && <Text size="02">{detail}</Text>}
      <ButtonRow wrap className="LeftnavDropSheet__buttons">
        <Button fullWidth label="Confirm" onClick={() => choose(true)} />
        <Button fullWidth importance="secondary" label="Cancel" onClick={() => choose(false)} />
      </ButtonRow>
    </Drawer>
  )
}

/**
 * There is nothing to choose here, so closing is all that Ok does.
 */
export function CannotDrop({ onClose }: { onClose: () => void }) {
  const drawerRef = useRef<DrawerHandle>(null)
  return (
    <Drawer ref={drawerRef} className="small" onClose={onClose}>
      <DrawerHeader>You can not move this Team Folder to your personal space</DrawerHeader>
      <Text size="02">Other members of your team are following it</Text>
      <ButtonRow className="LeftnavDropSheet__buttons">
        <Button fullWidth label="Ok" onClick={() => drawerRef.current?.close()} />
      </ButtonRow>
    </Drawer>
  )
}
