/*
 * Lists what a reader can do with an entity, from opening its card to reporting a mistake. Which
 * items appear depends on the entity, the features of the account and whether the session belongs
 * to staff. Nearly every item goes through `leave`, which closes the menu and then starts the
 * action; the dataset item is handed `onClose` directly.
 */
import { useAccountFeatures } from '../../../core/base/service-hooks'
import { isOwnTeam, isSudoSession } from '../../../model/account/sudo-session'
import type { Entity } from '../../../model/ai/entity'
import { isInsightCardAvailable } from '../../../model/ai/insight-card'
import { isTopicId } from '../../../model/ai/nlp-id'
import { getPartIcon } from '../../../model/ai/part-icon'
import type { JSONEntry } from '../../../model/entry/entry'
import { streamToSearchSources } from '../../../model/search/search-request'
import { openInsightCard } from '../../../services/queries/open-insight-card'
import { Data, Dislike, Icon, Mute, OpenOutside, Search } from '../../../ui/icons'
import { partGlyphs } from '../../../ui/icons/part-glyphs'
import { Listbox } from '../../../ui/kit/menu/Listbox'
import { ListboxItem } from '../../../ui/kit/menu/ListboxItem'
import { askReportMistake, nameMistake } from '../../entry/content/report-mistake'
import { AddToDatasetMenuItem } from '../datasets/AddToDatasetMenuItem'
import { openSheet } from '../open-sheet'

interface IxoEntityMenuProps {
  entry: JSONEntry
  /**
   * Runs before the action of an item, so it must not rely on that action having happened.
   */
  onClose: () => void
  /**
   * Handed on whole to the search and mute sheets, which thus get the entity itself and not just
   * its name.
   */
  part: Entity
  /**
   * If missing, an empty id goes to the search and mute sheets in its place.
   */
  streamId?: string
}

/** Actions for an entity that an article names. */
export function IxoEntityMenu({ entry, onClose, part, streamId = '' }: IxoEntityMenuProps) {
  const { id, knowledgeBaseUrl, label = '', type } = part
  // `useAccountFeatures` is a hook, so it is called here on every render and not beside the item
  // that depends on it.
  const hasCard = isInsightCardAvailable(part, useAccountFeatures())
  // Enough on its own for the dataset item. The debug item also accepts a sudo session, but needs
  // an entity whose id is that of a topic.
  const isStaff = isOwnTeam()

  // The menu closes first: otherwise it would take the focus back from what opens.
  const leave = (open: () => void) => () => {
    onClose()
    // Asynchronous actions are started with `void`, so they run on after the menu has gone and
    // nothing here waits for them.
    open()
  }
  // The MITRE item needs both an address and the type `mitreAttack`: a company with a knowledge
  // base page does not get it.
  return (
    <Listbox deselectable aria-label={label} className="InlineEntityMenu__menu">
      {hasCard && (
        <ListboxItem onClick={leave(() => void openInsightCard({ id, entryPoint: 'Inline Entity' }))}>
          <Icon glyph={partGlyphs[getPartIcon(part)]} color="secondary" />
          See Insights Card
        </ListboxItem>
      )}
      <ListboxItem
        onClick={leave(() =>
          openSheet('powerSearch', {
            beyondSearchOptions: {
              bundles: { customMode: streamToSearchSources(streamId) },
              layers: [{ parts: [part], type: 'matches' }],
            },
          }),
        )}
      >
        <Icon glyph={Search} color="secondary" />
        Search
      </ListboxItem>
      <ListboxItem
        onClick={leave(() => openSheet('muteFilter', { initialFilter: { streamId, term: part } }))}
      >
        <Icon glyph={Mute} color="secondary" />
        Mute
      </ListboxItem>
      {knowledgeBaseUrl && type === 'mitreAttack' && (
        <ListboxItem
          onClick={leave(() => void corvane.service('tabsManager').askOpenExternalUrl(knowledgeBaseUrl))}
        >
          <Icon glyph={OpenOutside} color="secondary" />
          View on MITRE
        </ListboxItem>
      )}
      <ListboxItem onClick={leave(() => void askReportMistake(entry, part))}>
        <Icon glyph={Dislike} color="secondary" />
        <span>
          {nameMistake(part)}
          <b>{label}</b>
        </span>
      </ListboxItem>
      {isStaff && (
        <AddToDatasetMenuItem entityId={id} entityLabel={label} entryId={entry.id} onClick={onClose} />
      )}
      {isTopicId(id) && (isStaff || isSudoSession()) && (
        <ListboxItem onClick={leave(() => openSheet('commonTopicDebugger', { id: entry.id }))}>
          <Icon glyph={Data} color="secondary" />
          Debug topic
        </ListboxItem>
      )}
    </Listbox>
  )
}
