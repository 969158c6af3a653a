import { useEffect, useState } from 'react'
import { flushSync } from 'react-dom'

/** True once that many frames have shown the view. What can wait is drawn then, so that the rest is there sooner. */
export function useIsSeen(frames = 1): boolean {
  const [isSeen, setIsSeen] = useState(frames === 0)
  useEffect(() => {
    let frame = 0
    let timer: ReturnType<typeof setTimeout>
    const wait = (frames: number) => {
      // Drawn at once: React could wait for another frame.
      if (frames === 0) return flushSync(() => setIsSeen(true))
      frame = requestAnimationFrame(() => {
        // The frame has been painted when the next task runs.
        timer = setTimeout(() => wait(frames - 1))
      })
    }
    if (frames > 0) wait(frames)
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
    }
  }, [frames])
  return isSeen
}
