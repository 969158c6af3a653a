/*
 * Shows the first ten recent searches from the preferences service and repeats one when its row is
 * pressed. The list is read through a subscription to onPreferenceChanged, so this component keeps
 * no copy of it: removing or repeating a search goes to the service, and the rows follow from what
 * it then returns.
 */
import { useServiceValue } from '../../../../core/base/service-hooks'
import { Icon, Search } from '../../../../ui/icons'
import { InheritText } from '../../../../ui/kit/display/InheritText'
import { MobileMenuItem } from '../../../../ui/mobile/menu/MobileMenuItem'
import { DeepPressButton } from '../../../../ui/mobile/row/DeepPressButton'
import { Swipeable } from '../../../../ui/motion/Swipeable'
import { SwipeableAction } from '../../../../ui/motion/SwipeableAction'
import { RowsHeading } from '../../shared/RowsHeading'

const SHOWN = 10

/** Recent searches, which a tap repeats. */
export function DiscoverRecentSearches({ onSearchClick }: { onSearchClick: (text: string) => void }) {
  const searches = useServiceValue('preferences', 'onPreferenceChanged', (service) =>
    service.getRecentSearches(),
  )
  const preferences = corvane.service('preferences')
  return (
    <>
      <RowsHeading>Recent searches</RowsHeading>
      {searches.length === 0 && <MobileMenuItem>No recent searches</MobileMenuItem>}
      {searches.slice(0, SHOWN).map((text) => {
        // Shared by the swipe to either side and by the button in the row, so that each way of
        // removing has the same effect.
        const remove = () => preferences.removeSearch(text)
        const action = (
          <SwipeableAction activeColor="danger" onSwipe={remove}>
            Remove
          </SwipeableAction>
        )
        return (
          <Swipeable key={text} leftAction={action} rightAction={action}>
            <div className="DiscoverPageSources__recent">
              <MobileMenuItem
                onClick={() => {
                  // Records the text before the parent gets it, so recording a repeated search
                  // does not depend on what onSearchClick does.
                  preferences.recordSearch(text)
                  onSearchClick(text)
                }}
              >
                <Icon glyph={Search} color="tertiary" />
                <InheritText tagName="span" dir="auto" maxLines={2}>
                  {text}
                </InheritText>
              </MobileMenuItem>
              <DeepPressButton label={`Remove ${text}`} onClick={remove} />
            </div>
          </Swipeable>
        )
      })}
    </>
  )
}
