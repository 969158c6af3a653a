/*
 * Draws a sign-in button for each known provider, then two buttons with special settings and the
 * suggestion of another provider. The list follows the keys of the model, so a provider added
 * there turns up here by itself.
 */
import { SignInProviders } from '../../../src/model/account/sign-in-providers'
import { MobileProviderButton } from '../../../src/ui/mobile/sign-in/MobileProviderButton'
import { ProviderButton } from '../../../src/ui/mobile/sign-in/ProviderButton'
import { ProviderSuggestion } from '../../../src/ui/mobile/sign-in/ProviderSuggestion'
import { Samples } from '../Samples'

/**
 * Object.keys is typed as plain strings; the assertion restores the key type that the provider
 * prop is given.
 */
const providers = Object.keys(SignInProviders) as (keyof typeof SignInProviders)[]

export default function SignIn() {
  return (
    <>
      <Samples label="providers">
        {providers.map((provider) => (
          <MobileProviderButton key={provider} provider={provider} />
        ))}
        <MobileProviderButton flow="signin" provider="google" />
        <ProviderButton provider="google" customLabel="Go on with the account of your team" />
      </Samples>
      <Samples label="suggestion" />
      <ProviderSuggestion
        suggestedProvider="microsoft"
        onOriginalProviderClick={() => {}}
        onSuggestedProviderClick={() => {}}
      />
    </>
  )
}
