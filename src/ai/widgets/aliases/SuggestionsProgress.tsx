import { useEffect, useEffectEvent, useState } from 'react'
import { ProgressBar } from '../../../ui/kit/display/ProgressBar'

/** In per cent, one each second; nobody knows how long the AI will take. */
const steps = [0, 16, 32, 48, 64, 80, 100]
/** In ms, for which the full bar is shown before the suggestions. */
const REST = 500

interface SuggestionsProgressProps {
  isDone: boolean
  onEnd: () => void
}

export function SuggestionsProgress({ isDone, onEnd }: SuggestionsProgressProps) {
  const [step, setStep] = useState(0)
  const end = useEffectEvent(onEnd)
  useEffect(() => {
    if (isDone) {
      const timer = setTimeout(() => end(), REST)
      return () => clearTimeout(timer)
    }
    const timer = setInterval(() => setStep((last) => last + 1), 1000)
    return () => clearInterval(timer)
  }, [isDone])
  const value = isDone ? 100 : (steps[step] ?? 100)
  return <ProgressBar color="accent" fullWidth size="large" value={value} />
}
