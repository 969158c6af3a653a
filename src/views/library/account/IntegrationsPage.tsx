/*
 * Shows a section for each outside service, with a button that connects or disconnects it. Team
 * membership decides which services are offered, and their connection states are asked for
 * together and matched to the sections by position. A ConnectionButton starts a change but doesn't
 * keep its result: the answer in the page is tied to the onIntegrationConnectionChanged event and
 * brings the new state down as isConnected.
 */
import type { LucideIcon } from 'lucide-react'
import { useState } from 'react'
import { askSignup } from '../../../auth/ask-signup'
import { askWithin } from '../../../core/base/ask-within'
import { useAnswer } from '../../../core/base/service-hooks'
import { PATIENCE, tellWhenSlow } from '../../../core/base/tell-when-slow'
import { IntegrationDisplayNames, type IntegrationId } from '../../../model/account/integrations'
import { sleep } from '../../../model/time/sleep'
import type { PageProps } from '../../../navigation/page-manager'
import { EvernoteSign, Icon, InstapaperSign, RedditSign } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { H4 } from '../../../ui/kit/base/Heading'
import { Text } from '../../../ui/kit/base/Text'
import { REPEAT_TIME } from '../../../ui/kit/overlay/ignore-stray-taps'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import './IntegrationsPage.css'

/**
 * What a section needs besides its title, which comes from IntegrationDisplayNames by the id.
 */
interface Offer {
  id: IntegrationId
  description: string
  glyph: LucideIcon
}

const offers: Offer[] = [
  {
    id: 'evernote',
    description:
      'Connect Tandro to your Evernote account and easily save the most useful articles you discover in Tandro in your Evernote notebooks.',
    glyph: EvernoteSign,
  },
  {
    id: 'instapaper',
    description:
      'Connect Tandro to your Instapaper account and easily save the most useful articles you discover.',
    glyph: InstapaperSign,
  },
]

/** Only users without a team connect Reddit themselves: a team has one connection for all its members. */
const offersWithoutTeam: Offer[] = [
  ...offers,
  {
    id: 'reddit',
    description: 'Connect to Reddit to follow searches, subreddits, and your personal Reddit feed.',
    glyph: RedditSign,
  },
]

/** Lets the user connect and disconnect outside services. */
export function IntegrationsPage({ pageManager }: PageProps) {
  const isMember = corvane.hasBusinessAccess()
  // For a member Reddit is missing from this list, so its connection isn't asked for. The page
  // draws it further down as text without a button.
  const shown = isMember ? offers : offersWithoutTeam
  // Promise.all keeps the order of the list, so connections[1] belongs to shown[1], which is
  // Instapaper. The order of both must stay the same. One rejected call rejects the whole answer,
  // and as long as there is none, an empty box takes the place of each button.
  const connections = useAnswer(
    () => Promise.all(shown.map(({ id }) => corvane.service('integrations').askIsConnected(id))),
    { integrations: ['onIntegrationConnectionChanged'] },
    '',
  )
  return (
    <MobilePage isPadded={false} pageManager={pageManager} title="Integrations">
      {shown.map(({ description, glyph, id }, place) => (
        <section key={id} className="IntegrationsPage__service">
          <H4 tagName="h2" margin="none">
            {IntegrationDisplayNames[id]}
          </H4>
          <Text size="02">{description}</Text>
          {connections ? (
            <ConnectionButton id={id} glyph={glyph} isConnected={connections[place] === true} />
          ) : (
            <div className="IntegrationsPage__button-room" />
          )}
        </section>
      ))}
      {isMember && (
        <section className="IntegrationsPage__service">
          <H4 tagName="h2" margin="none">
            Reddit
          </H4>
          <Text size="02">
            {corvane.hasAdminBusinessAccess()
              ? 'You can manage your Reddit integration in your Enterprise settings on the web.'
              : 'Your Reddit integration must be configured in the Enterprise settings on the web by an admin.'}
          </Text>
        </section>
      )}
    </MobilePage>
  )
}

interface ConnectionButtonProps {
  glyph: LucideIcon
  id: IntegrationId
  isConnected: boolean
}

/**
 * The isConnected of the current render decides the look, the label and which call a tap makes, so
 * the three agree with each other.
 */
function ConnectionButton({ glyph, id, isConnected }: ConnectionButtonProps) {
  const [isBusy, setBusy] = useState(false)
  const integrations = corvane.service('integrations')
  const name = IntegrationDisplayNames[id]
  // Neither of the two calls fails: the service shows errors itself.
  const toggle = async () => {
    // Comes before the busy state is set, so the button isn't left loading for a visitor who is
    // sent to sign up.
    if (!corvane.getUserId()) return askSignup()
    setBusy(true)
    // The button stays busy for the longer of two times: the wait for this change and REPEAT_TIME.
    // A change that is done after half of REPEAT_TIME still keeps it busy for the whole.
    const change = isConnected ? integrations.askDisconnect(id) : integrations.connect(id)
    // The second tap of a double tap would connect what the first has disconnected.
    await Promise.all([askWithin(PATIENCE, tellWhenSlow(change)), sleep(REPEAT_TIME)])
    setBusy(false)
  }
  return (
    <Button
      size="medium"
      importance={isConnected ? 'secondary' : 'primary'}
      iconStart={<Icon glyph={glyph} color={isConnected ? 'secondary' : 'white'} />}
      label={isConnected ? `Disconnect from ${name}` : `Connect to ${name}`}
      loading={isBusy}
      onClick={toggle}
    />
  )
}
