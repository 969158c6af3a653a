import { useState } from 'react'
import { createPortal } from 'react-dom'
import type { PreparedArticle } from './prepare-article'

/**
 * React doesn't draw the text, because other code changes its nodes afterwards; so it is never updated, and each text
 * needs a `key` of its own.
 */
export function PreparedText({ prepare }: { prepare: () => PreparedArticle }) {
  const [{ text, insets }] = useState(prepare)
  return (
    <>
      <div ref={(element) => element?.append(text)} />
      {insets.map(({ place, content }, number) => createPortal(content, place, String(number)))}
    </>
  )
}
