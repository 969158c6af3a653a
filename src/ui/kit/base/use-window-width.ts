import { useEffect, useState } from 'react'
import { useDebouncedValue } from './use-debounced-value'

/** 1920 until it is measured after the first frame, then updated with a delay of 200 ms: no use for a first layout. */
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
