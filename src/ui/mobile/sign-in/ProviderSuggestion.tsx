/*
 * Offers a choice between the provider that the user has signed up with before and the way they
 * were about to take. The component keeps no state and signs nobody in: the button and the link
 * each call back, and the caller carries out the choice.
 */
import { type SignInProviderId, SignInProviders } from '../../../model/account/sign-in-providers'
import { ButtonLink } from '../../kit/base/ButtonLink'
import { H3, HeadingSub } from '../../kit/base/Heading'
import { Text } from '../../kit/base/Text'
import { MobileProviderButton } from './MobileProviderButton'
import './ProviderSuggestion.css'

interface ProviderSuggestionProps {
  /** There is an account of the app's own for this address, too. */
  isAlternativeTandroSignin?: boolean
  /**
   * Called for the link under either wording, "log in with Tandro" or "create a new account", so
   * the caller must itself know which of the two applies.
   */
  onOriginalProviderClick: () => void
  /**
   * Called by the large button, which always reads "Log in with" and the provider's name.
   */
  onSuggestedProviderClick: () => void
  suggestedProvider: SignInProviderId
}

/** Tells who is about to make a second account that they have one already. */
export function ProviderSuggestion({
  isAlternativeTandroSignin = false,
  onOriginalProviderClick,
  onSuggestedProviderClick,
  suggestedProvider,
}: ProviderSuggestionProps) {
  // The same name goes into the heading and the sentence below it.
  const { name } = SignInProviders[suggestedProvider]
  return (
    <div className="ProviderSuggestion">
      <H3
        tagName="h2"
        sub={
          <HeadingSub>
            It looks like you've signed up for Tandro with {name} before. Would you like to use this account?
          </HeadingSub>
        }
      >
        Log in with {name}?
      </H3>
      <MobileProviderButton flow="signin" provider={suggestedProvider} onClick={onSuggestedProviderClick} />
      <div className="ProviderSuggestion__additional-actions">
        <Text tagName="span" size="02">
          I still want to
        </Text>{' '}
        <ButtonLink
          bold
          className="ProviderSuggestion__link touchable"
          color="secondary"
          underline="never"
          onClick={onOriginalProviderClick}
        >
          {isAlternativeTandroSignin ? 'log in with Tandro' : 'create a new account'}
        </ButtonLink>
      </div>
    </div>
  )
}
