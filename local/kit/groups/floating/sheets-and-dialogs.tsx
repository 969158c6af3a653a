/*
 * Opens sheets, dialogs and modals from a row of buttons, one at a time. A single string in state
 * names what is shown: a button sets it, the matching condition further down draws the overlay,
 * and closing clears it. The sheets are mounted directly, the dialogs inside a wrapper that stays
 * in place, and the whole-screen modal is told by a prop whether it is open. The inline modal
 * takes no part in this and is always visible.
 */
import { type ReactNode, useRef, useState } from 'react'
import { Board, Dislike, Icon, MarkRead, Share } from '../../../../src/ui/icons'
import { Button } from '../../../../src/ui/kit/base/Button'
import { ButtonLink } from '../../../../src/ui/kit/base/ButtonLink'
import { Text } from '../../../../src/ui/kit/base/Text'
import { AnimateModal } from '../../../../src/ui/kit/overlay/AnimateModal'
import { BottomSheet, type BottomSheetHandle } from '../../../../src/ui/kit/overlay/BottomSheet'
import { ConfirmDialog } from '../../../../src/ui/kit/overlay/ConfirmDialog'
import { ControlledModal } from '../../../../src/ui/kit/overlay/ControlledModal'
import { DialogCancelButton } from '../../../../src/ui/kit/overlay/DialogCancelButton'
import { DialogModal } from '../../../../src/ui/kit/overlay/DialogModal'
import { DialogText } from '../../../../src/ui/kit/overlay/DialogText'
import { InlineModal } from '../../../../src/ui/kit/overlay/InlineModal'
import { VideoModal } from '../../../../src/ui/kit/overlay/VideoModal'
import { MobileMenuItem } from '../../../../src/ui/mobile/menu/MobileMenuItem'
import { Samples } from '../../Samples'

/**
 * Ends with a space so that `repeat` does not glue the sentences together.
 */
const longText =
  'Everything that anybody has ever written about the last tram of the evening and the bakers who ride it. '

/**
 * `as const` makes each entry a pair of fixed order, so that taking it apart gives a label and a
 * glyph, not two values that might be either.
 */
const actions = [
  ['Save to board', Board],
  ['Less like this', Dislike],
  ['Share', Share],
  ['Mark as read', MarkRead],
] as const

export default function SheetsAndDialogs() {
  // Undefined means that nothing is open. Being one value, it cannot show two of these overlays
  // together: setting another name replaces the first.
  const [shown, setShown] = useState<string>()
  const close = () => setShown(undefined)
  // The name is both the text of the button and the value compared below, so a reworded button
  // needs the same change in its condition.
  const opener = (name: string) => (
    <Button importance="secondary" onClick={() => setShown(name)}>
      {name}
    </Button>
  )
  // Goes from 'Long text' to 'Busy' and, 1000 ms later, to nothing. The dialog is drawn for both
  // names, so it stays mounted and merely switches to loading; a condition on 'Long text' alone
  // would take it away at the press.
  const workForASecond = () => {
    setShown('Busy')
    setTimeout(close, 1000)
  }

  // Each AnimateModal stays mounted while its child comes and goes, so it is still there when the
  // dialog has been taken out. ControlledModal receives `close` for `onOpenChange`; that ignores
  // its argument, so whatever is reported, the modal ends up closed. The box around the inline
  // modal is positioned, which makes it the frame for absolutely placed content, and cuts the five
  // repeats of the text at 200 px.
  return (
    <>
      <Samples name="BottomSheet">
        {opener('Sheet')}
        {opener('Long sheet')}
      </Samples>
      <Samples name="ConfirmDialog">
        {opener('Question')}
        {opener('Danger')}
      </Samples>
      <Samples name="DialogModal" note="its first button works for a second">
        {opener('Long text')}
      </Samples>
      <Samples name="VideoModal, ControlledModal">
        {opener('Video')}
        {opener('Whole screen')}
      </Samples>
      <Samples name="InlineModal" note="over a part of the page" layout="rows">
        <div style={{ position: 'relative', height: 200, overflow: 'hidden' }}>
          {longText.repeat(5)}
          <InlineModal small>
            <div style={{ padding: 24 }}>
              <Text>Only for members of a team</Text>
            </div>
          </InlineModal>
        </div>
      </Samples>

      {shown === 'Sheet' && <Sheet onClose={close} />}
      {shown === 'Long sheet' && <Sheet onClose={close} rounds={8} />}
      <AnimateModal>
        {shown === 'Question' && (
          <ConfirmDialog title="Leave this team?" onSuccess={close} onCancel={close} small />
        )}
      </AnimateModal>
      <AnimateModal>
        {shown === 'Danger' && (
          <ConfirmDialog
            danger
            title="Are you sure you want to delete Good ideas?"
            description="The 12 articles in it stay where they are."
            successLabel="Delete"
            cancelLabel="No, Keep This Board"
            onSuccess={close}
            onCancel={close}
          />
        )}
      </AnimateModal>
      <AnimateModal>
        {(shown === 'Long text' || shown === 'Busy') && (
          <DialogModal
            title="Articles that are saved twice"
            loading={shown === 'Busy'}
            onClose={close}
            footer={<ButtonLink onClick={close}>More</ButtonLink>}
            primaryButton={<Button onClick={workForASecond}>Save anyway</Button>}
            secondaryButton={<DialogCancelButton />}
          >
            <DialogText>{longText.repeat(20)}</DialogText>
          </DialogModal>
        )}
      </AnimateModal>
      <AnimateModal>{shown === 'Video' && <VideoModal onClose={close} player={<Film />} />}</AnimateModal>
      <ControlledModal aria-label="Document" isOpen={shown === 'Whole screen'} onOpenChange={close}>
        <Page>{longText.repeat(3)}</Page>
      </ControlledModal>
    </>
  )
}

/** Without a key that closes it: that is the drawer's. */
function Sheet({ onClose, rounds = 1 }: { onClose: () => void; rounds?: number }) {
  // Rows close the sheet through this handle instead of calling `onClose` themselves, so the sheet
  // carries out its own closing. It is null until the sheet has mounted, hence the `?.`.
  const handle = useRef<BottomSheetHandle>(null)
  // With 8 rounds the list is repeated eight times, 8 × 4 = 32 rows, enough to scroll; the default
  // gives 4. `flat()` removes one level only, so the pairs of label and glyph stay whole. Labels
  // repeat from round to round and could not serve as keys, so the index does.
  return (
    <BottomSheet ref={handle} aria-label="Article" className="Drawer" onClose={onClose}>
      {Array.from({ length: rounds }, () => actions)
        .flat()
        .map(([label, glyph], row) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: rows without a life of their own
          <MobileMenuItem key={row} onClick={() => handle.current?.close()}>
            <Icon glyph={glyph} color="secondary" />
            {label}
          </MobileMenuItem>
        ))}
    </BottomSheet>
  )
}

function Film() {
  // Has no height of its own: the ratio derives it from the width, so 320 wide becomes 180 high.
  return <div style={{ aspectRatio: '16 / 9', background: 'var(--info)' }} />
}

function Page({ children }: { children: ReactNode }) {
  // Supplies the room around the text, as the modal is given bare content.
  return <div style={{ padding: 24 }}>{children}</div>
}
