/*
 * Tries to join a team with the key of the page as soon as it is mounted, and shows how that
 * stands. useJoining gives the enterprise service a callback that turns its request for consent
 * into a question, and the service goes on when the user taps "Join". Each question, status or
 * error replaces the outcome before it, and describe picks one screen for it. A user who is on
 * another team can switch accounts with the same invitation.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { SessionCache } from '../../../core/base/session'
import { pageRoute } from '../../../model/address/page-route'
import { getErrorMessage } from '../../../model/error-message'
import type { PageProps } from '../../../navigation/page-manager'
import { fetchInvitation, type InviteStatus } from '../../../services/team/join-team'
import { Logo } from '../../../ui/icons/Logo'
import { Button } from '../../../ui/kit/base/Button'
import { classNames } from '../../../ui/kit/base/class-names'
import { H2, H4 } from '../../../ui/kit/base/Heading'
import { Text } from '../../../ui/kit/base/Text'
import { Avatar } from '../../../ui/kit/display/Avatar'
import { Loading } from '../../../ui/kit/display/Loading'
import './InvitePage.css'
import { loginProviderLabel } from './login-provider-label'

/** The page behind the link of an invitation. It lets the user join the team, or says why that isn't possible. */
export function InvitePage({ loginError, pageInfo, pageManager }: PageProps & { loginError?: string }) {
  // Some mail programs add this ending.
  const key = pageInfo.key?.replace(/(%23|#)_$/, '') ?? ''
  // The key is 'key-1' for both 'key-1#_' and 'key-1%23_'. The sign-in error counts only while
  // joining has given no error of its own, but joining is tried in either case.
  const { error = loginError, question, status } = useJoining(key)
  return <div className="InvitePage">{describe()}</div>

  // The order of these checks matters. 'isDeleted' comes before the error, so an expired
  // invitation is named as such even after a failed sign-in, while an error hides the other
  // statuses and the question.
  function describe() {
    if (status === 'isDeleted') {
      return (
        <Outcome title="Invitation is no longer valid">
          This invitation has expired. Please contact your administrator to receive a new one.
        </Outcome>
      )
    }
    if (error) return <Outcome title="Something went wrong">Failed to join team because {error}</Outcome>
    if (question) return <Question {...question} pageManager={pageManager} />
    // There is no status before the service first answers, nor between the consent and the end of
    // joining.
    if (!status || status === 'inProgress') return <Loading details="invitation" />
    if (status === 'isUsed') {
      return (
        <Outcome title="Invitation already used">
          This invitation has already been used. Please contact your administrator to receive a new one.
        </Outcome>
      )
    }
    // Each status without a branch above ends here, as 'isUserOnDifferentTeam' does. A new status
    // needs its own branch to be told apart.
    return <OtherTeam invitationKey={key} />
  }
}

/**
 * A pending request for consent: onJoin resolves the promise on which the service is waiting.
 */
interface Consent {
  teamName: string
  onJoin: () => void
}

/** Follows the invitation once, however often the component renders. Nobody joins without their consent. */
function useJoining(key: string): { status?: InviteStatus; error?: string; question?: Consent } {
  // Each update replaces the whole object, so a question, a status and an error never stand side
  // by side.
  const [outcome, setOutcome] = useState({})
  // A ref keeps its value when the effect runs again, as it does under React's strict mode in
  // development or with another key, so there is no second attempt to join. A changed key is
  // therefore not followed while the component stays mounted.
  const hasBegun = useRef(false)
  useEffect(() => {
    if (hasBegun.current) return
    hasBegun.current = true
    corvane
      .service('enterprise')
      .askJoinTeam(key, async (teamName) => {
        // The resolve function of this promise becomes onJoin. Nothing rejects it: a user who
        // declines leaves it pending, and the callback never returns to the service.
        await new Promise<void>((onJoin) => setOutcome({ question: { teamName, onJoin } }))
        // Removes the question, so that the loading screen shows while the service goes on.
        setOutcome({})
      })
      .then(
        (status) => setOutcome({ status }),
        (error) => {
          console.error(`[page invite] accept invitation failed. ${error?.name} -- ${error?.message}`)
          corvane.service('toast').showError('Joining failed')
          setOutcome({ error: getErrorMessage(error) })
        },
      )
  }, [key])
  return outcome
}

function Question({ onJoin, pageManager, teamName }: Consent & Pick<PageProps, 'pageManager'>) {
  // Leaves the page without answering the question. If no page lies beneath this one, the start
  // page opens instead.
  const close = async () => {
    if (pageManager.hasParentPage()) await pageManager.askClose()
    else await corvane.service('tabsManager').askOpenStartPage()
  }
  return (
    <>
      <Logo className="InvitePage__tandro-logo" width={52} height={52} />
      <H2 tagName="h1" align="center" margin="none">
        Join {teamName}?
      </H2>
      <Button onClick={onJoin}>Join</Button>
      <Button importance="secondary" onClick={close}>
        Not now
      </Button>
    </>
  )
}

function Outcome({ children, title }: { children: ReactNode; title: string }) {
  return (
    <>
      <Logo className="InvitePage__tandro-logo" width={52} height={52} />
      <H2 tagName="h1" align="center" margin="none">
        {title}
      </H2>
      <Text size="02" align="center">
        {children}
      </Text>
    </>
  )
}

/** Shown when the user who is signed in belongs to another team. */
function OtherTeam({ invitationKey }: { invitationKey: string }) {
  const { email, fullName, picture } = corvane.service('profile').getUserInfo()
  const [isLeaving, setLeaving] = useState(false)
  const switchAccount = async () => {
    setLeaving(true)
    try {
      // The team name and the address come from the invitation and may be missing. If fetching it
      // fails, the account isn't switched and the error is shown.
      const invitation = await fetchInvitation(invitationKey)
      const nextUri = pageRoute('invite', invitationKey)
      await corvane.service('auth').switchAccount(nextUri, invitation?.enterpriseName, invitation?.email)
    } catch (error) {
      corvane.service('toast').showError(error)
    }
    // Reached after a failure too, as the error is handled above, so the button can be used again.
    setLeaving(false)
  }
  return (
    <>
      <Avatar
        url={picture}
        iconSize={40}
        className={classNames('InvitePage__avatar', !picture && 'InvitePage__avatar--placeholder')}
      />
      <H4 tagName="h2" align="center" margin="none" className="InvitePage__header">
        {fullName}
      </H4>
      <Text size="04" color="tertiary" align="center" className="InvitePage__person">
        Logged in via {loginProviderLabel(SessionCache.load()?.provider)}
        <br />
        {email}
      </Text>
      <H2 tagName="h1" align="center" margin="none">
        Already on a team
      </H2>
      <Text size="02" align="center">
        Your Tandro account can only be associated with one team. Please log in to a different account to
        accept this invitation.
      </Text>
      <Button importance="secondary" loading={isLeaving} onClick={switchAccount}>
        Switch account
      </Button>
    </>
  )
}
