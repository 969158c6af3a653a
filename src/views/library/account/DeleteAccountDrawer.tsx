/*
 * Erases an account only after two steps and a short wait: the consequences are shown first, then
 * the user types a word, and then there is still time to back out. The drawer holds which step is
 * shown, while useErasure holds the timer, the request and its failure message. The state goes
 * from undefined to 'waiting' to 'erasing', and returns to undefined only when the request fails.
 * After a success the drawer's own onClose is called, so the parent takes the drawer away.
 */
import { useEffect, useRef, useState } from 'react'
import { tellWhenSlow } from '../../../core/base/tell-when-slow'
import { getErrorMessage } from '../../../model/error-message'
import { Button } from '../../../ui/kit/base/Button'
import { Text } from '../../../ui/kit/base/Text'
import { SearchInput } from '../../../ui/kit/form/SearchInput'
import { Drawer, type DrawerHandle } from '../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../ui/mobile/drawer/DrawerHeader'
import './DeleteAccountDrawer.css'

/** In ms. How long the user can still cancel after the last confirmation. */
const TIME_TO_RECONSIDER = 2000

export function DeleteAccountDrawer({ onClose }: { onClose: () => void }) {
  const drawerRef = useRef<DrawerHandle>(null)
  const [isConfirming, setIsConfirming] = useState(false)
  const { confirm, failure, state } = useErasure(drawerRef, onClose)
  // Only the running request locks the drawer. During the wait the state is 'waiting', so this is
  // false and "Keep my account" can still be tapped.
  const isErasing = state === 'erasing'
  return (
    <Drawer ref={drawerRef} isBusy={isErasing} onClose={onClose}>
      <DrawerHeader>Delete account?</DrawerHeader>
      <div className="DeleteAccountDrawer">
        {isConfirming ? (
          <Confirmation failure={failure} isWaiting={state !== undefined} onConfirm={confirm} />
        ) : (
          <Consequences onGoOn={() => setIsConfirming(true)} />
        )}
        <Button
          fullWidth
          disabled={isErasing}
          importance="secondary"
          label="Keep my account"
          onClick={() => drawerRef.current?.close()}
        />
      </div>
    </Drawer>
  )
}

/**
 * Members of a team see why they can't go on, and the disabled button keeps them from reaching the
 * confirmation step.
 */
function Consequences({ onGoOn }: { onGoOn: () => void }) {
  const isMember = corvane.hasBusinessAccess()
  return (
    <>
      <Text color="secondary" size="03">
        Once you delete your account, your profile information, feeds, saved articles, and boards will be
        permanently deleted from Tandro.
      </Text>
      <Text color="secondary" size="03">
        If you want to migrate to another service later, you should download your feeds in OPML format from
        Tandro in a desktop web browser before you proceed.
      </Text>
      {isMember && (
        <Text color="danger" size="03">
          {corvane.hasAdminBusinessAccess()
            ? 'Please have another admin remove you from your team, or close the team from a desktop web browser, before deleting your account.'
            : 'Please have an admin remove you from your team before deleting your account.'}
        </Text>
      )}
      <Button
        fullWidth
        color="danger"
        disabled={isMember}
        label="Delete my account and all my data"
        onClick={onGoOn}
      />
    </>
  )
}

interface ConfirmationProps {
  failure: string
  isWaiting: boolean
  onConfirm: () => void
}

/**
 * The typed text has to match exactly: "delete" or "DELETE " with a space at the end leaves the
 * button disabled. The field is read-only from the confirmation until a failure, and keeps its
 * text, so a new attempt needs no typing.
 */
function Confirmation({ failure, isWaiting, onConfirm }: ConfirmationProps) {
  const [text, setText] = useState('')
  const question = 'Type “DELETE” in the field below to confirm your account deletion.'
  return (
    <>
      <Text color="secondary" size="03">
        {question}
      </Text>
      <SearchInput
        aria-label={question}
        autoCapitalize="characters"
        autoComplete="off"
        placeholder="Type DELETE"
        readOnly={isWaiting}
        value={text}
        onChange={setText}
      />
      {failure && (
        <Text color="danger" role="alert" size="03">
          {failure}
        </Text>
      )}
      <Button
        fullWidth
        color="danger"
        disabled={text !== 'DELETE'}
        label="Confirm account deletion"
        loading={isWaiting}
        onClick={onConfirm}
      />
    </>
  )
}

/** Erases the account a moment after the confirmation, unless the drawer is closed before that. */
function useErasure(drawerRef: React.RefObject<DrawerHandle | null>, onErased: () => void) {
  // Undefined means that nothing is under way, both before the first confirmation and after a
  // failed request.
  const [state, setState] = useState<'waiting' | 'erasing'>()
  const [failure, setFailure] = useState('')
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Unmounting clears a running timer, so a drawer closed during the wait erases nothing. A
  // request that was already sent is not called back by this.
  useEffect(() => () => clearTimeout(timer.current), [])

  // Called by the timer. The comparison with false also covers an empty ref: its undefined is not
  // false, so nothing is erased without a mounted drawer.
  async function erase() {
    // The drawer may be closing already.
    if (drawerRef.current?.isClosing !== false) return
    setState('erasing')
    try {
      await tellWhenSlow(corvane.service('profile').askEraseAccount())
      // The state stays 'erasing' after a success, so the drawer remains locked until the parent
      // removes it.
      onErased()
    } catch (error) {
      setFailure(getErrorMessage(error))
      setState(undefined)
    }
  }

  function confirm() {
    // Takes away the message of an earlier attempt before the new wait begins.
    setFailure('')
    setState('waiting')
    timer.current = setTimeout(erase, TIME_TO_RECONSIDER)
  }
  return { confirm, failure, state }
}
