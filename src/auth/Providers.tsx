/*
 * Offers the providers as buttons and reports the one clicked through onPick. The flow belongs to
 * the parent and comes back in as a prop; the one thing kept here is whether the additional
 * providers have taken the place of the main ones. The link that reveals them is there in the
 * signin flow alone.
 */
import { useState } from 'react'
import type { SignInFlow } from '../core/base/ui-store'
import { type SignInProviderId, SignInProviders } from '../model/account/sign-in-providers'
import { ButtonLink } from '../ui/kit/base/ButtonLink'
import { MobileProviderButton } from '../ui/mobile/sign-in/MobileProviderButton'
import { ProviderButton } from '../ui/mobile/sign-in/ProviderButton'
import { AuthIntro } from './AuthIntro'
import { FlowSwitch } from './FlowSwitch'
import './Providers.css'
import { takeFocus } from './take-focus'

interface ProvidersProps {
  flow: SignInFlow
  onPick: (provider: SignInProviderId) => void
  onSwitchFlow: () => void
}

/**
 * The buttons appear in the order of these lists. With "as const" the entries stay literal types,
 * so they can be passed to onPick and used as keys of SignInProviders without a cast.
 */
const mainProviders = ['google', 'tandro', 'saml'] as const
const additionalProviders = ['facebook', 'twitter', 'microsoft', 'evernote'] as const

export function Providers({ flow, onPick, onSwitchFlow }: ProvidersProps) {
  const [showAdditional, setShowAdditional] = useState(false)

  return (
    <div className="Providers">
      <AuthIntro flow={flow}>
        {flow === 'signup' ? 'Create a free Tandro account' : 'Welcome back to Tandro'}
      </AuthIntro>
      {showAdditional ? (
        <div ref={takeFocus} tabIndex={-1} className="Providers__additional-providers">
          {additionalProviders.map((provider) => (
            <ProviderButton
              key={provider}
              provider={provider}
              customLabel=""
              aria-label={`${flow === 'signup' ? 'Sign up' : 'Log in'} with ${SignInProviders[provider].name}`}
              importance="secondary"
              onClick={() => onPick(provider)}
            />
          ))}
        </div>
      ) : (
        mainProviders.map((provider) => (
          <MobileProviderButton
            key={provider}
            flow={flow}
            provider={provider}
            onClick={() => onPick(provider)}
          />
        ))
      )}
      <div className="Providers__additional-actions">
        {flow === 'signin' && !showAdditional && (
          <div>
            View{' '}
            <ButtonLink
              bold
              className="touchable"
              color="primary"
              underline="never"
              onClick={() => setShowAdditional(true)}
            >
              other ways to log in
            </ButtonLink>
          </div>
        )}
        <FlowSwitch
          flow={flow}
          onSwitch={() => {
            // This component can stay mounted when the flow changes, and its state with it.
            // Without the reset, someone who had opened the other ways to log in would find that
            // list under signup too, which has no link to it.
            setShowAdditional(false)
            onSwitchFlow()
          }}
        />
      </div>
    </div>
  )
}
