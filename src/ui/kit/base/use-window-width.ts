import { useEffect, useState } from 'react'
import { useDebouncedValue } from './use-debounced-value'

/** 1920 until measured, and 200 ms behind from then on: nothing for the first frame of a phone. */
export function useWindowWidth(): number {
  const [width, setWidth] = useState(1920)
  useEffect(() => {
    const measure = () => setWidth(innerWidth)
    measure()
    addEventListener('resize', measure)
    return () => removeEventListener('resize', measure)
  }, [])
  return useDebouncedValue(width, 200)
}
