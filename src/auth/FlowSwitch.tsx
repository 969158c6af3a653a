import type { SignInFlow } from '../core/base/ui-store'
import { ButtonLink } from '../ui/kit/base/ButtonLink'
import './FlowSwitch.css'

interface FlowSwitchProps {
  flow: SignInFlow
  onSwitch: () => void
}

/** For who has come to log in without an account, or the other way round. */
export function FlowSwitch({ flow, onSwitch }: FlowSwitchProps) {
  const isSignUp = flow === 'signup'
  return (
    <div className="FlowSwitch">
      {isSignUp ? 'Already have a Tandro account?' : 'Don’t have an account?'}{' '}
      <ButtonLink bold className="touchable" color="primary" underline="never" onClick={onSwitch}>
        {isSignUp ? 'Log in' : 'Sign up'}
      </ButtonLink>
    </div>
  )
}
