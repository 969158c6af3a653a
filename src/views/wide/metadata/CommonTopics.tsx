/*
 * Turns the ranked topics of an article into a row of buttons, each of which opens a drawer with
 * the actions for its topic. `listTopics` cleans the list first, and when nothing is left the
 * whole section is absent, heading included. Every button keeps its own open state, so the section
 * knows nothing about the drawers.
 */
import { useId, useState } from 'react'
import { rankCommonTopics } from '../../../model/ai/common-topics'
import { iocTopicId } from '../../../model/ai/nlp-id'
import { getPartIcon } from '../../../model/ai/part-icon'
import type { JSONEntry } from '../../../model/entry/entry'
import type { TopicMention } from '../../../model/entry/entry-json'
import { ProductLinks } from '../../../model/product-site'
import { capitalize } from '../../../model/text/letter-case'
import { uniqueBy } from '../../../model/unique-by'
import { Help, Icon } from '../../../ui/icons'
import { partGlyphs } from '../../../ui/icons/part-glyphs'
import { Button } from '../../../ui/kit/base/Button'
import { Flex } from '../../../ui/kit/base/Flex'
import { H5 } from '../../../ui/kit/base/Heading'
import { Link } from '../../../ui/kit/base/Link'
import { ShowMoreRow } from '../../../ui/kit/layout/ShowMoreRow'
import { Drawer } from '../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../ui/mobile/drawer/DrawerHeader'
import { DrawerSub } from '../../../ui/mobile/drawer/DrawerSub'
import { MobileEntityMenu } from '../../entry/content/MobileEntityMenu'
import './CommonTopics.css'

interface CommonTopicsProps {
  entry: JSONEntry
  /** The folder in which a topic can be muted. */
  streamId?: string
}

/** The topics that the AI has found in an article. */
export function CommonTopics({ entry, streamId }: CommonTopicsProps) {
  const headingId = useId()
  const topics = listTopics(entry)
  if (topics.length === 0) return null
  // Shared by both layouts below. The id can serve as the key because `listTopics` has removed
  // duplicates.
  const draw = (topic: TopicMention) => (
    <CommonTopicButton key={topic.id} entry={entry} streamId={streamId} topic={topic} />
  )
  // Up to six topics wrap over as many lines as they need; from the seventh on, `ShowMoreRow` lays
  // them out instead.
  return (
    <section className="CommonTopics" aria-labelledby={headingId}>
      <Flex align="center" gap="s">
        <H5 tagName="h2" id={headingId} light margin="none" className="CommonTopics__heading">
          Related AI Models
        </H5>
        <Link
          newWindow
          aria-labelledby={headingId}
          className="touchable"
          href={ProductLinks.ai}
          title="Learn more about this feature"
        >
          <Icon glyph={Help} color="secondary" className="CommonTopics__help" />
        </Link>
      </Flex>
      {topics.length > 6 ? (
        <ShowMoreRow childRenderArgs={topics} childRenderer={draw} gap="m" />
      ) : (
        <Flex gap="m" wrap>
          {topics.map(draw)}
        </Flex>
      )}
    </section>
  )
}

/** Leaves out duplicates, and single indicators that are ranked below the topic that stands for all of them. */
function listTopics(entry: JSONEntry): TopicMention[] {
  // Ranking has to come first, because the two steps below read the rank of a topic from its place
  // in this list.
  const topics = uniqueBy(rankCommonTopics(entry.listCommonTopics()), ({ id }) => id)
  // Is -1 when the topic for all indicators is absent, and then the filter keeps everything.
  const end = topics.findIndex(({ id }) => id === iocTopicId)
  // With the ranked list [malware, indicator A, `iocTopicId`, indicator B, company], `end` is 2:
  // indicator A at place 1 stays, indicator B at place 3 goes, and the company at place 4 stays
  // because of its type.
  return topics.filter(({ type }, place) => end < 0 || place <= end || type !== 'indicatorOfCompromise')
}

interface CommonTopicButtonProps extends CommonTopicsProps {
  topic: TopicMention
}

function CommonTopicButton({ entry, streamId, topic }: CommonTopicButtonProps) {
  // The drawer is mounted only while this is true, so state inside it starts afresh with each
  // opening.
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  return (
    <>
      <Button
        iconStart={<Icon glyph={partGlyphs[getPartIcon(topic)]} color="tertiary" />}
        importance="secondary"
        label={topic.label}
        onClick={() => setIsOpen(true)}
      />
      {isOpen && (
        <Drawer onClose={close}>
          <DrawerHeader>{capitalize(topic.label ?? '')}</DrawerHeader>
          <DrawerSub muted small>
            Smart topic
          </DrawerSub>
          <MobileEntityMenu entry={entry} onClose={close} part={topic} streamId={streamId} />
        </Drawer>
      )}
    </>
  )
}
