import { useEffect } from 'react'

/** For what could not be loaded: it may come with the connection. */
export function useOnline(onOnline: () => void) {
  useEffect(() => {
    addEventListener('online', onOnline)
    return () => removeEventListener('online', onOnline)
  }, [onOnline])
}
