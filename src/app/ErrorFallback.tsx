/*
 * Stands in for the app after a crash, with the error's text and a button that reloads. It also
 * hides the splash screen, which would cover the message if the crash came during the start.
 */
import { useEffect } from 'react'
import { hideSplashScreen } from '../core/shell/shell'
import { Button } from '../ui/kit/base/Button'
import { EmptyState } from '../ui/kit/display/EmptyState'

interface Props {
  error: unknown
  eventId?: string
}

export function ErrorFallback({ error, eventId }: Props) {
  useEffect(() => {
    void hideSplashScreen()
  }, [])

  // Anything can be thrown, not just an `Error`. An error "Boom" with the event id "a1" reads
  // "Boom (ref: a1)"; an error without text gives the reload hint, without a reference.
  const message = error instanceof Error ? error.message : String(error)
  const reference = eventId ? ` (ref: ${eventId})` : ''
  return (
    <div role="alert" className="MobileAppErrorBoundary__fallback Page Page--centered">
      <EmptyState
        header="Something went wrong"
        description={message ? `${message}${reference}` : 'Reload Tandro to try again'}
        actions={[
          <Button key="reload" onClick={() => location.reload()}>
            Reload Tandro
          </Button>,
        ]}
      />
    </div>
  )
}
