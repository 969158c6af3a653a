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

type AskAgain = () => void

/** Notes a failure, and answers how to take that back. */
const FailureContext = createContext<(askAgain: AskAgain) => () => void>(() => () => {})

/** Around the sections of the drawer: what could not be loaded is said once for all of them. */
export function LibraryFailures({ children }: { children: ReactNode }) {
  const [failed, setFailed] = useState<AskAgain[]>([])
  const note = useCallback((askAgain: AskAgain) => {
    setFailed((others) => [...others, askAgain])
    return () => setFailed((others) => others.filter((other) => other !== askAgain))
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
              for (const askAgain of failed) askAgain()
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
  const { answer, error, askAgain } = useAsked(ask, occasions, about)
  useObserver(corvane, { onRefreshed: askAgain })
  const note = useContext(FailureContext)
  const hasFailed = error !== undefined && answer === undefined
  useEffect(() => (hasFailed ? note(askAgain) : undefined), [hasFailed, note, askAgain])
  return { answer: useDeferredValue(answer), hasFailed }
}
