import { useState } from 'react'
import { AngleBracketsMessage, hasAngleBrackets } from '../../../model/text/angle-brackets'

/** A name as somebody types it, and what is wrong with it. */
export function useName(initialName = '') {
  const [name, setName] = useState(initialName)
  const [error, setError] = useState('')
  const type = (text: string) => {
    setName(text)
    setError(hasAngleBrackets(text) ? AngleBracketsMessage : '')
  }
  // Another error may be the cloud's, and then it helps to try again.
  const isUsable = name.trim() !== '' && !hasAngleBrackets(name)
  return { error, isUsable, name, setError, type }
}
