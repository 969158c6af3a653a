/*
 * Draws the menu of reasons for disliking an article and acts on the one that is chosen. The mute
 * filters are asked for first, because the topics on offer depend on them. Whether the article
 * comes from a web alert decides which search terms are used and whether the rows for boards, the
 * site and topics are drawn. Feedback rows close the drawer and leave their request running, while
 * a topic row opens a form instead.
 */
import { useAsked } from '../../core/base/service-hooks'
import { FeedbackReason } from '../../model/ai/feedback-reason'
import type { LayerPart } from '../../model/ai/layer'
import { isBusinessEventId, isEntityId, isTopicId } from '../../model/ai/nlp-id'
import { getPartIcon } from '../../model/ai/part-icon'
import type { JSONEntry } from '../../model/entry/entry'
import { getEntryCollectionId } from '../../model/entry/entry-labels'
import { Board, Comment, Copy, Mute, Remove, Topic, Vulnerability, Warning } from '../../ui/icons'
import { partGlyphs } from '../../ui/icons/part-glyphs'
import { Text } from '../../ui/kit/base/Text'
import { Loading } from '../../ui/kit/display/Loading'
import { openForm } from '../mute-filters/rule-actions'
import './LessLikeThisSelector.css'
import { type Choice, LessLikeThisRow } from './LessLikeThisRow'
import { askMuteFilters, findMutableHost, listMutableTopics, muteHost } from './mute-article'
import { type Dislike, sendDislike, sendWrongPart } from './send-feedback'

interface LessLikeThisSelectorProps {
  entry: JSONEntry
  /** Called to close the surrounding drawer. */
  onClose: () => void
}

/** Lets the user say what is wrong with an article that the assistant has chosen. */
export function LessLikeThisSelector({ entry, onClose }: LessLikeThisSelectorProps) {
  const { answer: filters } = useAsked(() => askMuteFilters(entry), {}, entry.id)
  // An empty array would pass this check, so having no filters doesn't keep the menu loading.
  if (!filters) return <Loading />

  const isOfAiFeed = entry.isFromWebAlertSource()
  const priority = entry.getMostRelevantPriority()
  // Without an alert, a priority or search terms, parts is empty, and "Not about" and "Wrong" get
  // no choices.
  const { parts = [] } = (isOfAiFeed ? entry.getMostRelevantAlert() : priority)?.searchTerms ?? {}
  const isAboutSecurity = entry.hasSecurityPriority() || entry.hasSecurityWebAlert()
  const host = isOfAiFeed ? undefined : findMutableHost(entry)

  // Builds a click handler and sends nothing by itself. The drawer closes before the request
  // starts, so the user never waits for the cloud; the outcome has to be reported elsewhere, since
  // the promise is dropped.
  const dislike = (what: Dislike) => () => {
    onClose()
    void sendDislike(entry, what)
  }
  const choosePart = (part: LayerPart): Choice => ({
    ...describe(part),
    onChoose() {
      onClose()
      void sendWrongPart(entry, part.id ?? '')
    },
  })
  const chooseTopic = (topic: LayerPart): Choice => ({
    ...describe(topic),
    onChoose() {
      // Sends no feedback. The form starts with the topic as its term and with the collection that
      // the article was reached through, such as "user/mira/category/science".
      openForm({ streamId: getEntryCollectionId(entry), term: topic })
      onClose()
    },
  })
  // Keeps a part if it has a label and at least one of the given checks accepts its id. With
  // isTopicId and isBusinessEventId both kinds land in one list, in the order of the search terms.
  // Parts without a label are left out, as their choice would have no text.
  const listParts = (...kinds: ((id?: string) => boolean)[]) =>
    parts.filter(({ id, label }) => label && kinds.some((isKind) => isKind(id))).map(choosePart)

  return (
    <div className="LessLikeThisSelector__menu">
      <Text size="02" className="LessLikeThisSelector__question">
        What do you dislike about this article?
      </Text>
      {!isOfAiFeed && (
        <LessLikeThisRow
          glyph={Board}
          label="Not like board"
          choices={(priority?.searchTerms?.likeBoards ?? []).map(({ id, label = '' }) => ({
            key: id,
            label,
            onChoose: dislike({ reason: FeedbackReason.board, description: id }),
          }))}
        />
      )}
      {isAboutSecurity && (
        <>
          <LessLikeThisRow
            glyph={Vulnerability}
            label="Not vulnerability"
            onClick={dislike({ reason: FeedbackReason.vulnerability })}
          />
          <LessLikeThisRow
            glyph={Warning}
            label="Wrong severity"
            onClick={dislike({ reason: FeedbackReason.severity })}
          />
        </>
      )}
      <LessLikeThisRow glyph={Topic} label="Not about" choices={listParts(isTopicId, isBusinessEventId)} />
      <LessLikeThisRow glyph={Remove} label="Wrong" choices={listParts(isEntityId)} />
      <LessLikeThisRow
        glyph={Copy}
        label="Duplicated article"
        onClick={dislike({ reason: FeedbackReason.duplicate, description: entry.id })}
      />
      {host && (
        <LessLikeThisRow
          glyph={Mute}
          label={`Mute ${host}`}
          onClick={() => {
            // The second pair of brackets runs the handler that dislike has built, which also
            // closes the drawer. The feedback and the mute are then two separate requests, and
            // neither waits for the other.
            dislike({ reason: FeedbackReason.source, description: host })()
            void muteHost(entry, host)
          }}
        />
      )}
      {!isOfAiFeed && (
        <LessLikeThisRow
          glyph={Mute}
          label="Mute topic"
          choices={listMutableTopics(entry, filters).map(chooseTopic)}
        />
      )}
      <LessLikeThisRow
        glyph={Comment}
        label="Something else"
        onClick={dislike({ reason: FeedbackReason.other, description: 'other' })}
      />
    </div>
  )
}

/**
 * Gives the fields that the choices for parts and topics share, so that each caller adds just its
 * own onChoose.
 */
function describe(part: LayerPart) {
  const { id = '', label = '' } = part
  return { glyph: partGlyphs[getPartIcon(part)], key: id, label }
}
