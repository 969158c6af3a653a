import { useEffect, useEffectEvent, useState } from 'react'
import { ProgressBar } from '../../../ui/kit/display/ProgressBar'

/** In per cent, one step each second. The steps are a guess, because the AI doesn't report its progress. */
const steps = [0, 16, 32, 48, 64, 80, 100]
/** In ms. How long the full bar stays before the suggestions replace it. */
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
