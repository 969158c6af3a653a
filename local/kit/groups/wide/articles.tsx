/*
 * Shows two pieces of the wide layout with made-up data: the popover for seeing less of something,
 * and the details of a tweet. The popover needs an entry, which is read once from a tiny record
 * when the module loads.
 */
import { LessLikeThisSelector } from '../../../../src/ai/widgets/LessLikeThisSelector'
import { JSONEntry } from '../../../../src/model/entry/entry'
import { readEntry } from '../../../../src/model/entry/read-entry'
import { Dislike, Icon } from '../../../../src/ui/icons'
import { Button } from '../../../../src/ui/kit/base/Button'
import { LessLikeThisPopover } from '../../../../src/views/wide/metadata/LessLikeThisPopover'
import { TweetInfo } from '../../../../src/views/wide/metadata/TweetInfo'
import { person } from '../../pictures'
import { Samples } from '../../Samples'
import { longName } from '../../texts'

/**
 * The result may be empty, which is why the popover's sample is drawn only if there is one.
 */
const info = readEntry({ id: 'kit', title: 'The last tram now waits for the bakers' })
const tweet = {
  authorHandle: '@ada',
  authorName: 'Ada Fenwright',
  content: 'Finally, a timetable that has met a baker.',
  link: 'https://social.example/ada/1',
}

/**
 * The menu passes its onClose on to the selector, so the selector can close the popover. Both
 * tweets are copies of the same object: the first gains an icon, the second has its content
 * replaced by the long text.
 */
export default function Articles() {
  return (
    <>
      {info && (
        <Samples name="LessLikeThisPopover">
          <LessLikeThisPopover
            align="start"
            renderButton={() => (
              <Button
                aria-label="Less like this"
                iconStart={<Icon glyph={Dislike} color="secondary" />}
                importance="tertiary"
              />
            )}
            renderMenu={({ onClose }) => (
              <LessLikeThisSelector entry={new JSONEntry(info)} onClose={onClose} />
            )}
          />
        </Samples>
      )}
      <Samples name="TweetInfo" note="in an article; in a list, with a long text" layout="rows">
        <TweetInfo tweet={{ ...tweet, icon: person }} />
        <TweetInfo layout="magazine" tweet={{ ...tweet, content: longName }} />
      </Samples>
    </>
  )
}
