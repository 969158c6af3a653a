/*
 * Draws a topic as a tappable card, its label on top of a background picture.
 */
import type { Topic } from '../../../../services/discover/topic-catalogue'
import { MockButton } from '../../../../ui/kit/base/MockButton'
import './MobileTopicCard.css'

interface MobileTopicCardProps {
  topic: Topic
  onClick?: () => void
}

export function MobileTopicCard({ topic, onClick }: MobileTopicCardProps) {
  // A visual of "tech" gives url("/images/topics/tech.svg"). The inner quotes keep the CSS valid
  // when a name contains spaces or brackets.
  const picture = `url("/images/topics/${topic.visual}.svg")`
  return (
    <MockButton className="MobileTopicCard" style={{ backgroundImage: picture }} onClick={onClick}>
      <div className="MobileTopicCard__content">
        <div className="MobileTopicCard__label">{topic.label}</div>
      </div>
    </MockButton>
  )
}
