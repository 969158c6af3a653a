import { useEffect, useState } from 'react'

/** False until the first frame is on the screen: what would keep that frame waiting comes after it. */
export function useIsPainted() {
  const [isPainted, setIsPainted] = useState(false)
  useEffect(() => {
    let timer = 0
    const frame = requestAnimationFrame(() => {
      timer = window.setTimeout(() => setIsPainted(true))
    })
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
    }
  }, [])
  return isPainted
}
