import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useDeferredValue,
  useEffect,
  useState,
} from 'react'
import type { Occasions } from '../../../../core/base/hear'
import { useAsked, useObserver } from '../../../../core/base/service-hooks'
import { Button } from '../../../../ui/kit/base/Button'
import { Text } from '../../../../ui/kit/base/Text'
import { usePatience } from '../../../../ui/mobile/page/use-patience'

type Reload = () => void

/** Notes a failure, and answers how to take that back. */
const FailureContext = createContext<(reload: Reload) => () => void>(() => () => {})

/** Around the sections of the drawer: what could not be loaded is said once for all of them. */
export function LibraryFailures({ children }: { children: ReactNode }) {
  const [failed, setFailed] = useState<Reload[]>([])
  const note = useCallback((reload: Reload) => {
    setFailed((others) => [...others, reload])
    return () => setFailed((others) => others.filter((other) => other !== reload))
  }, [])

  return (
    <FailureContext value={note}>
      {failed.length > 0 && (
        <div className="MobileLeftnavList__failure" role="alert">
          <Text size="02">Something went wrong</Text>
          <Button
            importance="secondary"
            label="Reload"
            size="small"
            onClick={() => {
              for (const reload of failed) reload()
            }}
          />
        </div>
      )}
      {children}
    </FailureContext>
  )
}

/** The records of a section. Hundreds of rows are drawn when the phone has time for them. */
export function useSectionAnswer<Answer>(ask: () => Promise<Answer>, occasions: Occasions, about = '') {
  const asked = useAsked(ask, occasions, about)
  const { answer, error } = asked
  const { isWaiting, reload } = usePatience(asked)
  useObserver(corvane, { onRefreshed: asked.askAgain })
  const note = useContext(FailureContext)
  const hasFailed = answer === undefined && (error !== undefined || !isWaiting)
  useEffect(() => (hasFailed ? note(reload) : undefined), [hasFailed, note, reload])
  return { answer: useDeferredValue(answer), hasFailed }
}
