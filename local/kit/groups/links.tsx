/*
 * Sets links, buttons that look like links, links that look like buttons, and MockButton side by
 * side. Links holds a single press count: the ButtonLink and the MockButtons all raise it through
 * `add`, and the label above the ButtonLink shows it. Pressing a MockButton therefore changes a
 * label in another group.
 */
import { useState } from 'react'
import { ButtonLink } from '../../../src/ui/kit/base/ButtonLink'
import { Link } from '../../../src/ui/kit/base/Link'
import { LinkButton } from '../../../src/ui/kit/base/LinkButton'
import { MockButton } from '../../../src/ui/kit/base/MockButton'
import { Text } from '../../../src/ui/kit/base/Text'
import { Samples } from '../Samples'

/**
 * The .example ending is reserved for documentation, so the links lead to no real site.
 */
const address = 'https://tidewright.example/kelp'

export default function Links() {
  const [count, setCount] = useState(0)
  // Works from the count of the current render: at 3 it sets 4. Presses that each cause a render
  // add up one by one, while two calls within the same render would both set 4.
  const add = () => setCount(count + 1)
  return (
    <>
      <Samples label="links">
        <Text size="02">
          <Link href={address}>Terms</Link> &amp; <Link href={address}>Privacy</Link>
        </Text>
        <Text size="02">
          <Link href={address} underline="never" color="notification" bold>
            Never underlined
          </Link>
        </Text>
      </Samples>
      <Samples label={`buttons in the dress of a link, pressed ${count} times`}>
        <Text size="02">
          I still want to{' '}
          <ButtonLink onClick={add} bold underline="never">
            create a new account
          </ButtonLink>
        </Text>
      </Samples>
      <Samples label="links in the dress of a button">
        <LinkButton href={address} importance="secondary">
          Visit website
        </LinkButton>
        <LinkButton href={address} importance="secondary" disabled>
          Visit website
        </LinkButton>
      </Samples>
      <Samples label="anything as a button">
        {(['primary', 'secondary', 'tertiary', 'quaternary'] as const).map((importance) => (
          <MockButton key={importance} importance={importance} onClick={add} className="MockButtonSample">
            {importance}
          </MockButton>
        ))}
      </Samples>
    </>
  )
}
