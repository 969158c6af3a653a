/*
 * Stands in the drawer when there is no library to list: `type` picks an entry of
 * `leftnavEmptyStates`, which brings the title, the text and the main button with its action. Who
 * has no content yet also gets a way to log out, and who is signed out gets a line about the
 * session that the phone still holds. That line is read asynchronously and joins the panel later.
 */
import { readNativeSession } from '../../../core/base/native-session'
import { useAsked } from '../../../core/base/service-hooks'
import { isRecord } from '../../../model/is-record'
import { safeParseJson } from '../../../model/text/parse-json'
import { Button } from '../../../ui/kit/base/Button'
import { H3 } from '../../../ui/kit/base/Heading'
import { Text } from '../../../ui/kit/base/Text'
import { leftnavEmptyStates } from './empty-states'
import { logOut } from './log-out'
import './MobileLeftnavEmptySpace.css'

interface MobileLeftnavEmptySpaceProps {
  type: keyof typeof leftnavEmptyStates
}

/** The drawer of who is not signed in, or follows nothing yet. */
export function MobileLeftnavEmptySpace({ type }: MobileLeftnavEmptySpaceProps) {
  const { title, text, buttonLabel, action } = leftnavEmptyStates[type]
  return (
    <div className="MobileLeftnavEmptySpace">
      <H3 tagName="h2" className="MobileLeftnavEmptySpace__title" margin="none">
        {title}
      </H3>
      <Text size="02">{text}</Text>
      <div className="MobileLeftnavEmptySpace__bottom">
        <Button
          fullWidth
          className="MobileLeftnavEmptySpace__button"
          label={buttonLabel}
          size="xlarge"
          onClick={action}
        />
        {type === 'noContent' && (
          <Button fullWidth importance="secondary" label="Logout" size="xlarge" onClick={logOut} />
        )}
        {type === 'loggedOut' && <StoredSession />}
      </div>
    </div>
  )
}

/** Without a connection the app starts signed out, though the phone still has a session: this says whose. */
function StoredSession() {
  const { answer: account } = useAsked(async () => describeSession(await readNativeSession()), {}, '')
  // Covers an unreadable session and one that names neither id nor provider, whose description is
  // an empty string.
  if (!account) return null
  return (
    <Text size="03" color="tertiary">
      {account}
    </Text>
  )
}

/**
 * Joins what is there: id and provider with a slash between them, or the only one of them without
 * a slash.
 */
function describeSession(text = ''): string | undefined {
  const session = safeParseJson(text)
  return isRecord(session) ? [session.tandroId, session.provider].filter(Boolean).join(' / ') : undefined
}
