import { useState } from 'react'
import { AngleBracketsMessage, hasAngleBrackets } from '../../../model/text/angle-brackets'

/** The state of a field for a name, with what is wrong with the name. */
export function useName(initialName = '') {
  const [name, setName] = useState(initialName)
  const [error, setError] = useState('')
  const type = (text: string) => {
    setName(text)
    setError(hasAngleBrackets(text) ? AngleBracketsMessage : '')
  }
  // Any other error may come from the cloud, and trying again may help.
  const isUsable = name.trim() !== '' && !hasAngleBrackets(name)
  return { error, isUsable, name, setError, type }
}
