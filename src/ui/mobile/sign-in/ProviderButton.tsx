/*
 * Builds a sign-in button for one provider: the provider's id picks the icon, the name in the
 * label and a class for styling. The caller's other props go to the button first, so an
 * `iconStart` or `label` among them gives way to those made here.
 */
import { type SignInProviderId, SignInProviders } from '../../../model/account/sign-in-providers'
import { Icon } from '../../icons'
import { Button, type ButtonProps } from '../../kit/base/Button'
import { classNames } from '../../kit/base/class-names'
import { providerSigns } from './provider-signs'

interface ProviderButtonProps extends ButtonProps {
  /** Takes the place of the whole label. */
  customLabel?: string
  iconClassName?: string
  /**
   * Stands before "with" and the provider's name; unused when there is a `customLabel`.
   */
  labelPrefix?: string
  provider: SignInProviderId
}

/** "Sign up with Google" */
export function ProviderButton({
  className,
  customLabel,
  iconClassName,
  labelPrefix = 'Sign up',
  provider,
  ...props
}: ProviderButtonProps) {
  // The styles know `saml` by another name: its class is `ProviderButton--enterprise`.
  const modifier = provider === 'saml' ? 'enterprise' : provider
  return (
    <Button
      {...props}
      className={classNames('ProviderButton', className, `ProviderButton--${modifier}`)}
      iconStart={
        <Icon glyph={providerSigns[provider]} className={classNames('ProviderButton__icon', iconClassName)} />
      }
      label={customLabel ?? `${labelPrefix} with ${SignInProviders[provider].name}`}
    />
  )
}
