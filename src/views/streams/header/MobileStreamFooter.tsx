/*
 * Sums up what has been gone through and offers to mark all of it as read. Nothing is rendered for
 * a count of 0, which is also the default, so leaving the count out hides the button too.
 */
import { countUnits } from '../../../model/time/durations'
import type { PageManager } from '../../../navigation/page-manager'
import { Button } from '../../../ui/kit/base/Button'
import { Text } from '../../../ui/kit/base/Text'
import './MobileStreamFooter.css'

interface MobileStreamFooterProps {
  /**
   * Passed on with the request to mark all as read.
   */
  contextStream?: string
  entriesCount?: number
  onRefresh?: () => void
  pageManager: PageManager
  /**
   * Mentioned from two sources up; 12 articles from a single source get no second line.
   */
  sourcesCount?: number
}

/** What has been reviewed, at the end of a list. */
export function MobileStreamFooter({
  contextStream,
  entriesCount = 0,
  onRefresh,
  pageManager,
  sourcesCount = 0,
}: MobileStreamFooterProps) {
  if (entriesCount === 0) return null
  return (
    <div className="MobileStreamFooter">
      <Text align="center" color="tertiary">
        You've reviewed {countUnits(entriesCount, 'article')}
        {sourcesCount > 1 && (
          <>
            <br />
            across {countUnits(sourcesCount, 'source')}
          </>
        )}
      </Text>
      <Button
        fullWidth
        importance="secondary"
        label="Mark all as read"
        onClick={() => void pageManager.getNavigo().askMarkAllAsRead(onRefresh, contextStream)}
      />
    </div>
  )
}
