/*
 * Lists the actions for one entity: mute it, search for it, report it as wrong and, for some, read
 * about it elsewhere. Items wrapped in leave close the drawer before they act.
 */
import type { MouseEvent } from 'react'
import { openForm } from '../../../ai/mute-filters/rule-actions'
import type { LayerPart } from '../../../model/ai/layer'
import type { JSONEntry } from '../../../model/entry/entry'
import { Dislike, Icon, Mute, OpenOutside, Search } from '../../../ui/icons'
import { MobileMenuItem } from '../../../ui/mobile/menu/MobileMenuItem'
import { askReportMistake, nameMistake } from './report-mistake'
import { searchArticles } from './search-articles'

interface MobileEntityMenuProps {
  entry: JSONEntry
  onClose: () => void
  /**
   * Its label is the search term, while the mute form and the mistake report get the whole part.
   */
  part: LayerPart
  streamId?: string
}

/** What can be done about something that an article names. */
export function MobileEntityMenu({ entry, onClose, part, streamId = '' }: MobileEntityMenuProps) {
  const { knowledgeBaseUrl, label, type } = part
  const tabsManager = corvane.service('tabsManager')

  // The drawer goes first, or it would close over the new page, and a second tap would report a mistake twice.
  const leave = (open: () => void) => (event: MouseEvent) => {
    // React events bubble through the component tree, even out of a portal, so a tap here could
    // otherwise reach the link around the chip.
    event.stopPropagation()
    onClose()
    open()
  }

  // The MITRE item needs both a knowledgeBaseUrl and the type mitreAttack; an address alone
  // doesn't bring it up. It doesn't go through leave, so the drawer stays open behind the external
  // page.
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
      <MobileMenuItem onClick={leave(() => void askReportMistake(entry, part))}>
        <Icon glyph={Dislike} color="secondary" />
        <span className="MobileEntityMenu__mistake">
          {nameMistake(part)}
          <b>{label}</b>
        </span>
      </MobileMenuItem>
    </>
  )
}
