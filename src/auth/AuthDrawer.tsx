/*
 * Leads someone through signing in within one drawer: a list of providers, a form for an e-mail
 * address, and a suggestion when that address is known with another provider. State decides the
 * step, with the suggestion going before the form and the form before the list. A final choice
 * goes through continueFlow, which hands it to the auth service and closes the drawer.
 */
import { useEffect, useRef, useState } from 'react'
import { useServiceObserver } from '../core/base/service-hooks'
import type { SignInFlow } from '../core/base/ui-store'
import type { SignInProviderId } from '../model/account/sign-in-providers'
import { Drawer, type DrawerHandle } from '../ui/mobile/drawer/Drawer'
import { ProviderSuggestion } from '../ui/mobile/sign-in/ProviderSuggestion'
import './AuthDrawer.css'
import { Providers } from './Providers'
import { TandroEmailForm } from './TandroEmailForm'
import { takeFocus } from './take-focus'

interface AuthDrawerProps {
  initialFlow: SignInFlow
  onClose: () => void
}

/** With which provider the address that someone has typed is known already. */
interface Suggestion {
  email: string
  suggestedProvider: SignInProviderId
  /** Beside that, there is an account of our own for it. */
  tandroLoginExists: boolean
}

/** How to create an account or log in. The choice goes to the sign-in service, and the drawer away. */
export function AuthDrawer({ initialFlow, onClose }: AuthDrawerProps) {
  const drawerRef = useRef<DrawerHandle>(null)
  const [flow, setFlow] = useState(initialFlow)
  // The closure of submitEmail keeps the flow of the render in which it was called. Read through
  // this ref, the flow is the one on screen when the answer arrives, even if someone has gone from
  // signup to signin meanwhile.
  const latestFlow = useRef(flow)
  useEffect(() => {
    latestFlow.current = flow
  }, [flow])
  const [showTandroEmailForm, setShowTandroEmailForm] = useState(false)
  const [suggestion, setSuggestion] = useState<Suggestion>()
  const latestEmail = useRef('')
  const auth = corvane.service('auth')

  // The cloud may have been slow to answer an earlier sign-in.
  useServiceObserver('profile', { onProfileChanged: () => corvane.getUserId() && drawerRef.current?.close() })

  const switchFlow = () => setFlow(flow === 'signup' ? 'signin' : 'signup')

  function continueFlow(chosenFlow: SignInFlow, provider: SignInProviderId, email?: string) {
    // People tap twice, and change their minds while the cloud is thinking.
    if (!isOpen()) return
    auth.continueFlow(chosenFlow, provider, email)
    drawerRef.current?.close()
  }

  function isOpen() {
    // With no drawer mounted the handle is null and this gives false, so an answer that comes
    // after unmounting counts as too late as well.
    return drawerRef.current?.isClosing === false
  }

  function pickProvider(provider: SignInProviderId) {
    if (provider === 'tandro') setShowTandroEmailForm(true)
    else continueFlow(flow, provider)
  }

  async function submitEmail(email: string) {
    latestEmail.current = email
    try {
      const answer = await auth.askSuggestedProvider('tandro', { email })
      // If a second address is sent while the first is being asked about, the answer for the first
      // is dropped. The same address sent twice passes here both times, and isOpen() in
      // continueFlow stops the second.
      if (email !== latestEmail.current) return
      const { suggestedProvider, tandroLoginExists } = answer
      // An address without a known provider keeps the flow on screen. One known with 'tandro' goes
      // on as signin even when the drawer stands at signup.
      if (!suggestedProvider) continueFlow(latestFlow.current, 'tandro', email)
      else if (suggestedProvider === 'tandro') continueFlow('signin', 'tandro', email)
      else setSuggestion({ email, suggestedProvider, tandroLoginExists })
    } catch (error) {
      if (isOpen()) corvane.service('toast').showError(error)
    }
  }

  function renderStep() {
    if (suggestion) {
      const { email, suggestedProvider, tandroLoginExists } = suggestion
      const canLogIn = tandroLoginExists && flow === 'signin'
      return (
        <div ref={takeFocus} tabIndex={-1} className="AuthDrawer__suggestion">
          <ProviderSuggestion
            suggestedProvider={suggestedProvider}
            isAlternativeTandroSignin={canLogIn}
            onSuggestedProviderClick={() => pickProvider(suggestedProvider)}
            onOriginalProviderClick={() => continueFlow(canLogIn ? 'signin' : 'signup', 'tandro', email)}
          />
        </div>
      )
    }
    if (showTandroEmailForm) {
      return <TandroEmailForm flow={flow} onSubmit={submitEmail} onSwitchFlow={switchFlow} />
    }
    return <Providers flow={flow} onPick={pickProvider} onSwitchFlow={switchFlow} />
  }

  return (
    <Drawer ref={drawerRef} aria-label="Sign in" className="AuthDrawer" onClose={onClose}>
      {renderStep()}
    </Drawer>
  )
}
