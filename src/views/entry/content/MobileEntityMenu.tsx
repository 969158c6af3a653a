import type { MouseEvent } from 'react'
import { openForm } from '../../../ai/mute-filters/rule-actions'
import type { LayerPart } from '../../../model/ai/layer'
import { isTopicId } from '../../../model/ai/nlp-id'
import type { JSONEntry } from '../../../model/entry/entry'
import { Dislike, Icon, Mute, OpenOutside, Search } from '../../../ui/icons'
import { MobileMenuItem } from '../../../ui/mobile/menu/MobileMenuItem'
import { searchArticles } from './search-articles'

interface MobileEntityMenuProps {
  entry: JSONEntry
  onClose: () => void
  part: LayerPart
  streamId?: string
}

/** What can be done about something that an article names. */
export function MobileEntityMenu({ entry, onClose, part, streamId = '' }: MobileEntityMenuProps) {
  const { id, knowledgeBaseUrl, label, type } = part
  const tabsManager = corvane.service('tabsManager')

  // The drawer goes first, or it would close over the new page.
  const leave = (open: () => void) => (event: MouseEvent) => {
    event.stopPropagation()
    onClose()
    open()
  }

  async function askReportMistake() {
    try {
      await corvane.service('ixo').askSaveFeedback(entry.id, id, -1, 'entityMenu')
      corvane.service('toast').showMessage('Feedback collected')
    } catch (error) {
      console.error('Failed to submit feedback', part, error)
    }
    onClose()
  }

  return (
    <>
      <MobileMenuItem onClick={leave(() => openForm({ streamId, term: part }))}>
        <Icon glyph={Mute} color="secondary" />
        Mute
      </MobileMenuItem>
      <MobileMenuItem onClick={leave(() => searchArticles(label))}>
        <Icon glyph={Search} color="secondary" />
        Search
      </MobileMenuItem>
      {knowledgeBaseUrl && type === 'mitreAttack' && (
        <MobileMenuItem onClick={() => void tabsManager.askOpenExternalUrl(knowledgeBaseUrl)}>
          <Icon glyph={OpenOutside} color="secondary" />
          View on MITRE
        </MobileMenuItem>
      )}
      <MobileMenuItem onClick={() => void askReportMistake()}>
        <Icon glyph={Dislike} color="secondary" />
        <span className="MobileEntityMenu__mistake">
          {isTopicId(id) ? 'Not about ' : 'Wrong '}
          <b>{label}</b>
        </span>
      </MobileMenuItem>
    </>
  )
}
