/*
 * Lights up once the article carries at least one tag, and opens the save page at a tap; while the
 * article is missing, a tap does nothing.
 */
import { Board } from '../../../../ui/icons'
import { type ListedEntry, openSavePage } from '../../../article/entry-actions'
import { HeaderButton } from './HeaderButton'

/** The article is missing while it loads. */
export function SaveToBoardHeaderButton({ contextStream, entry }: Partial<ListedEntry>) {
  const isSaved = Boolean(entry?.listTags().length)
  return (
    <HeaderButton
      aria-label={isSaved ? 'Saved to a board' : 'Save to a board'}
      glyph={Board}
      isOn={isSaved}
      isFilled
      onClick={() => entry && void openSavePage({ entry, contextStream })}
    />
  )
}
