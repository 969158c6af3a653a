/*
 * Draws the logo, a heading and a line of text at the top of a sign-in step. The caller gives the
 * heading as children, while the line below follows from the flow alone.
 */
import type { ReactNode } from 'react'
import type { SignInFlow } from '../core/base/ui-store'
import { Logo } from '../ui/icons'
import { H2 } from '../ui/kit/base/Heading'
import { Text } from '../ui/kit/base/Text'
import './AuthIntro.css'

/** The head of the drawer. */
export function AuthIntro({ children, flow }: { children: ReactNode; flow: SignInFlow }) {
  return (
    <div className="AuthIntro">
      <Logo width={52} height={52} />
      <H2 tagName="h2" margin="none" className="AuthIntro__heading">
        {children}
      </H2>
      <Text size="02" className="AuthIntro__sub">
        {flow === 'signup'
          ? 'Keep up with the topics and trends you care about, without the overwhelm'
          : 'Log in to your account'}
      </Text>
    </div>
  )
}
