/*
 * Shows a given player in a modal, with a loading icon in its place until `useIsPainted` says yes.
 * The close button drawn here replaces the modal's own, and both ways out end in the same
 * `onClose`. A visually hidden button ahead of the player lets the keyboard jump to it.
 */
import { type ReactElement, useRef } from 'react'
import { Close, Icon } from '../../icons'
import { Button } from '../base/Button'
import { Flex } from '../base/Flex'
import { LoadingIcon } from '../base/LoadingIcon'
import { VisuallyHidden } from '../base/VisuallyHidden'
import { Modal } from './Modal'
import { useIsPainted } from './use-is-painted'
import styles from './VideoModal.module.css'

interface VideoModalProps {
  player: ReactElement
  onClose: () => void
  className?: string
}

/** A video enlarged over the page. */
export function VideoModal({ player, onClose, className }: VideoModalProps) {
  // Set on the box around the player, since the player can be any element. The skip button
  // searches it at each press, and does nothing while only the loading icon is there.
  const playerRef = useRef<HTMLDivElement>(null)
  // The player is heavy: the modal is on the screen first.
  const isPainted = useIsPainted()

  return (
    <Modal
      aria-label="Video"
      className={className}
      classNameOverlay={styles.overlay}
      hideCloseButton
      onClose={onClose}
    >
      <VisuallyHidden excludeFromLayout>
        <Button onClick={() => playerRef.current?.querySelector<HTMLElement>('iframe, video')?.focus()}>
          Skip to video
        </Button>
      </VisuallyHidden>
      <div ref={playerRef} className={styles.player}>
        {isPainted ? (
          player
        ) : (
          <Flex justify="center">
            <LoadingIcon />
          </Flex>
        )}
      </div>
      <Button
        importance="tertiary"
        aria-label="Close"
        className={styles.close}
        iconStart={<Icon glyph={Close} color="secondary" />}
        onClick={onClose}
      />
    </Modal>
  )
}
