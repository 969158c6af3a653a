import { useEffect } from 'react'
import type { SignInProviderId } from '../model/account/sign-in-providers'
import { ProviderSuggestion } from '../ui/mobile/sign-in/ProviderSuggestion'
import type { FastlineInput } from './auth'
import './AuthProviderSuggestionPage.css'
import { useStartPageAfterSignIn } from './use-start-page-after-sign-in'

interface AuthProviderSuggestionPageProps {
  email: string
  /** The account of the phone that was chosen. */
  fastlineInput: FastlineInput
  /** The provider with which this person has signed up before. */
  suggestedProvider: SignInProviderId
}

/** Keeps who signs in with an account of the phone from a second account by mistake. */
export function AuthProviderSuggestionPage({
  email,
  fastlineInput,
  suggestedProvider,
}: Partial<AuthProviderSuggestionPageProps>) {
  const auth = corvane.service('auth')
  useStartPageAfterSignIn()
  // A link from outside may lead here too.
  const isChoice = fastlineInput !== undefined && suggestedProvider !== undefined
  useEffect(() => {
    if (!isChoice) void corvane.service('tabsManager').askOpenStartPage()
  }, [isChoice])
  if (!isChoice) return null
  return (
    <div className="AuthProviderSuggestionPage">
      <ProviderSuggestion
        suggestedProvider={suggestedProvider}
        onSuggestedProviderClick={() => auth.continueFlow('signin', suggestedProvider, email)}
        onOriginalProviderClick={() => auth.askFastLine(fastlineInput)}
      />
    </div>
  )
}
