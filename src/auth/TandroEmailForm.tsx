/*
 * Keeps the typed address and hands it to onSubmit, showing the button as loading meanwhile. What
 * follows from the address is up to the caller, who may replace this form with another step.
 */
import { type SubmitEvent, useState } from 'react'
import { PATIENCE } from '../core/base/tell-when-slow'
import type { SignInFlow } from '../core/base/ui-store'
import { sleep } from '../model/time/sleep'
import { Button } from '../ui/kit/base/Button'
import { SearchInput } from '../ui/kit/form/SearchInput'
import { AuthIntro } from './AuthIntro'
import { FlowSwitch } from './FlowSwitch'
import './TandroEmailForm.css'
import { takeFocus } from './take-focus'

interface TandroEmailFormProps {
  flow: SignInFlow
  /**
   * Has to deal with its own failures: a rejection would end submit() early and leave the button
   * loading.
   */
  onSubmit: (email: string) => Promise<void>
  onSwitchFlow: () => void
}

/** Asks who wants to come in by e-mail for their address. Only the cloud can tell whether it is one. */
export function TandroEmailForm({ flow, onSubmit, onSwitchFlow }: TandroEmailFormProps) {
  const [email, setEmail] = useState('')
  const [isAsking, setIsAsking] = useState(false)

  async function submit(event: SubmitEvent) {
    // Otherwise the browser would send the form itself and load the page anew, losing the state of
    // the app.
    event.preventDefault()
    setIsAsking(true)
    // By then the user has been told to try again.
    await Promise.race([onSubmit(email), sleep(PATIENCE)])
    // Reached when the answer is there or PATIENCE has run out, whichever is first. The race does
    // not cancel onSubmit, so a late answer still takes effect, and another address can be sent
    // before it comes.
    setIsAsking(false)
  }

  return (
    <form className="TandroEmailForm" noValidate onSubmit={submit}>
      <AuthIntro flow={flow}>
        {flow === 'signup' ? (
          <>
            Create a <span className="TandroEmailForm__accent">free Tandro account</span>
          </>
        ) : (
          'Welcome back to Tandro'
        )}
      </AuthIntro>
      <SearchInput
        elementRef={takeFocus}
        type="email"
        value={email}
        placeholder="Enter your email"
        aria-label="Email"
        autoCapitalize="none"
        autoComplete="email"
        onChange={setEmail}
      />
      <Button type="submit" fullWidth loading={isAsking} className="TandroEmailForm__next">
        Next
      </Button>
      <FlowSwitch flow={flow} onSwitch={onSwitchFlow} />
    </form>
  )
}
