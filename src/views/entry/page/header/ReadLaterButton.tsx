/*
 * Shows in the header whether the article is in Read later, and toggles it; the hook holds that
 * state and answers false while there is no article.
 */
import type { JSONEntry } from '../../../../model/entry/entry'
import { Bookmark } from '../../../../ui/icons'
import { HeaderButton } from './HeaderButton'
import { useReadLater } from './use-read-later'

/** The article is missing while it loads. */
export function ReadLaterButton({ entry }: { entry?: JSONEntry }) {
  const { isQuicklisted, toggle } = useReadLater(entry)
  return (
    <HeaderButton
      title="Read later"
      aria-pressed={isQuicklisted}
      glyph={Bookmark}
      isOn={isQuicklisted}
      isFilled
      onClick={() => void toggle()}
    />
  )
}
