/*
 * Shows the buttons for signing in with a provider: one for every known provider, one with a text
 * of its own, and a suggestion to use another provider.
 */
import { SignInProviders } from '../../../../src/model/account/sign-in-providers'
import { MobileProviderButton } from '../../../../src/ui/mobile/sign-in/MobileProviderButton'
import { ProviderButton } from '../../../../src/ui/mobile/sign-in/ProviderButton'
import { ProviderSuggestion } from '../../../../src/ui/mobile/sign-in/ProviderSuggestion'
import { Samples } from '../../Samples'

/**
 * Object.keys is typed as plain strings, so the cast restores the names the buttons accept. A
 * provider added to SignInProviders gets its sample without a change here.
 */
const providers = Object.keys(SignInProviders) as (keyof typeof SignInProviders)[]

/**
 * Google comes twice in the first group, the second time with flow="signin" to show the wording
 * for logging in.
 */
export default function SignIn() {
  return (
    <>
      <Samples name="MobileProviderButton" note="to sign up; the last one to log in" layout="rows">
        {providers.map((provider) => (
          <MobileProviderButton key={provider} provider={provider} />
        ))}
        <MobileProviderButton flow="signin" provider="google" />
      </Samples>
      <Samples name="ProviderButton" note="with a text of its own">
        <ProviderButton provider="google" customLabel="Go on with the account of your team" />
      </Samples>
      <Samples name="ProviderSuggestion" layout="rows">
        <ProviderSuggestion
          suggestedProvider="microsoft"
          onOriginalProviderClick={() => {}}
          onSuggestedProviderClick={() => {}}
        />
      </Samples>
    </>
  )
}
