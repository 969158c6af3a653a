import type { ComponentProps } from 'react'
import { InlineEntity } from '../../entry/content/InlineEntity'

/** A company, threat or technique that an article names. A click tells more of it, beside the text. */
export function WideInlineEntity(props: ComponentProps<typeof InlineEntity>) {
  return <InlineEntity {...props} />
}
