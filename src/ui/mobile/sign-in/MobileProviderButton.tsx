/*
 * Gives the shared provider button its look on the phone, full width and secondary, and turns the
 * flow into the words before the provider's name.
 */
import type { SignInProviderId } from '../../../model/account/sign-in-providers'
import './MobileProviderButton.css'
import { ProviderButton } from './ProviderButton'

interface MobileProviderButtonProps {
  /**
   * Only 'signin' gives "Log in"; left out, it reads "Sign up".
   */
  flow?: 'signin' | 'signup'
  onClick?: () => void
  provider: SignInProviderId
}

export function MobileProviderButton({ flow, ...props }: MobileProviderButtonProps) {
  return (
    <ProviderButton
      {...props}
      className="MobileProviderButton"
      fullWidth
      iconClassName="MobileProviderButton__icon"
      importance="secondary"
      labelColor="primary"
      labelPrefix={flow === 'signin' ? 'Log in' : 'Sign up'}
    />
  )
}
