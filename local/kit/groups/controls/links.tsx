/*
 * Shows links, buttons that look like links, links that look like buttons, and the bare
 * MockButton. Lists of colours, underlines and importances are mapped to one sample for each
 * entry, with the entry also used as key. The only state is a counter, shown in the note of the
 * ButtonLink samples and raised by the handler that ButtonLink and the MockButtons share.
 */
import { useState } from 'react'
import { ButtonLink } from '../../../../src/ui/kit/base/ButtonLink'
import { Link } from '../../../../src/ui/kit/base/Link'
import { LinkButton } from '../../../../src/ui/kit/base/LinkButton'
import { MockButton } from '../../../../src/ui/kit/base/MockButton'
import { Text } from '../../../../src/ui/kit/base/Text'
import { RouterLink } from '../../../../src/ui/mobile/link/RouterLink'
import { RouterLinkButton } from '../../../../src/ui/mobile/link/RouterLinkButton'
import { Posed } from '../../Posed'
import { Samples, SampleTable } from '../../Samples'

const address = 'https://tidewright.example/kelp'
/**
 * Without "as const" the entries would widen to string, and the color prop could no longer be
 * checked against the names it accepts. Each entry is also the visible text of its link.
 */
const colours = ['default', 'primary', 'tertiary', 'notification', 'warning', 'danger'] as const
/**
 * These are the rows of the MockButton table. With the two columns "at rest" and "focused" they
 * make 4 × 2 = 8 combinations, and the column name is handed to Posed as the pose.
 */
const importances = ['primary', 'secondary', 'tertiary', 'quaternary'] as const

export default function Links() {
  // Starts at 0, so the note first reads "pressed 0 times". It lives in the component and not in a
  // sample because the note and several buttons need it.
  const [count, setCount] = useState(0)
  // Adds to the count of the render that created it, so each press after a new render goes up by
  // one. The MockButtons call it too, so pressing one of them also changes the number in the
  // ButtonLink note further up.
  const add = () => setCount(count + 1)
  return (
    <>
      <Samples name="Link" note="in a text; by colour">
        <Text size="02">
          By going on you accept our <Link href={address}>Terms</Link> and <Link href={address}>Privacy</Link>
          .
        </Text>
        {colours.map((color) => (
          <Text key={color} size="02">
            <Link href={address} color={color}>
              {color}
            </Link>
          </Text>
        ))}
      </Samples>
      <Samples name="Link" note="underlined always, on hover, never; bold; focused">
        {(['always', 'hover', 'never'] as const).map((underline) => (
          <Text key={underline} size="02">
            <Link href={address} underline={underline}>
              {underline}
            </Link>
          </Text>
        ))}
        <Text size="02">
          <Link href={address} bold>
            bold
          </Link>
        </Text>
        <Text size="02">
          <Posed as="focused">
            <Link href={address}>focused</Link>
          </Posed>
        </Text>
      </Samples>
      <Samples name="ButtonLink" note={`a button that looks like a link, pressed ${count} times`}>
        <Text size="02">
          I still want to{' '}
          <ButtonLink onClick={add} bold underline="never">
            create a new account
          </ButtonLink>
        </Text>
      </Samples>
      <Samples name="LinkButton" note="a link that looks like a button; disabled">
        <LinkButton href={address} importance="secondary">
          Visit website
        </LinkButton>
        <LinkButton href={address} importance="secondary" disabled>
          Visit website
        </LinkButton>
      </Samples>
      <Samples name="RouterLink, RouterLinkButton" note="to a page of the app">
        <Text size="02">
          <RouterLink to="/settings">Settings</RouterLink>
        </Text>
        <RouterLinkButton to="/settings" importance="secondary">
          Settings
        </RouterLinkButton>
      </Samples>
      <Samples
        name="MockButton"
        note="gives anything the behaviour and the focus ring of a button"
        layout="rows"
      >
        <SampleTable rows={importances} columns={['at rest', 'focused']}>
          {(importance, state) => (
            <Posed as={state}>
              <MockButton importance={importance} onClick={add} className="MockButtonSample">
                Anything
              </MockButton>
            </Posed>
          )}
        </SampleTable>
      </Samples>
    </>
  )
}
