import { useRef, useState } from 'react'
import type { Occasions } from '../../../core/base/hear'
import { useAsked } from '../../../core/base/service-hooks'
import { sortByLabel } from '../../../model/library/sorting'
import { classifyStreamId } from '../../../model/stream/stream-id'
import { Delete } from '../../../ui/icons'
import { Text } from '../../../ui/kit/base/Text'
import { DeleteTopicDrawer } from '../../../ui/mobile/drawer/DeleteTopicDrawer'
import type { DrawerHandle } from '../../../ui/mobile/drawer/Drawer'
import { MuteOptionsDrawer } from '../../../ui/mobile/drawer/MuteOptionsDrawer'
import { Swipeable } from '../../../ui/motion/Swipeable'
import { SwipeableAction } from '../../../ui/motion/SwipeableAction'
import { RowsHeading } from '../../../views/library/shared/RowsHeading'
import { type MuteRule, openPreview, refine, remove, setActive } from '../../mute-filters/rule-actions'
import { MobileMuteFiltersEmptyState } from './MobileMuteFiltersEmptyState'
import { MobileMuteFiltersItem } from './MobileMuteFiltersItem'
import './MuteRuleLists.css'
import { MuteFiltersTable } from './MuteFiltersTable'
import { useQuickChanges } from './use-quick-changes'

export interface MuteRuleList {
  heading: string
  /** Without it, an empty list doesn't show. */
  emptyText?: string
  rules: readonly MuteRule[]
}

export const muteRuleOccasions: Occasions = {
  enterprisecollections: ['onCollectionsChanged'],
  enterprisefilters: ['onFiltersChanged'],
  enterprisemutefilters: ['onMuteFiltersChanged'],
  personalcollections: ['onCollectionsChanged'],
  personalfilters: ['onFiltersChanged'],
  personalmutefilters: ['onMuteFiltersChanged'],
}

interface MuteRuleListsProps {
  isTable?: boolean
  lists: readonly MuteRuleList[]
  /** The folder that they act on; without it, they are of several. */
  streamId?: string
}

/** What hides articles, and what can be done about it. */
export function MuteRuleLists({ isTable = false, lists, streamId }: MuteRuleListsProps) {
  const { applyTo, change } = useQuickChanges(lists)
  const { answer: usernames = {} } = useAsked(() => corvane.service('enterprise').askListUsernames(), {}, '')
  const optionsRef = useRef<DrawerHandle>(null)
  const [chosen, setChosen] = useState<MuteRule>()
  const [toDelete, setToDelete] = useState<MuteRule>()
  const closeOptions = () => optionsRef.current?.close()

  const switchTo = (active: boolean) => (rule: MuteRule) => {
    closeOptions()
    if ('term' in rule) void change(rule.id, active, setActive(rule, active))
  }
  const { isAll, isGlobalEnterprise } = classifyStreamId(streamId)
  const isOneFolder = Boolean(streamId) && !isAll && !isGlobalEnterprise
  const shown = lists.map((list) => ({ ...list, rules: sortByLabel(applyTo(list.rules)) }))

  return (
    <>
      {shown.every(({ rules }) => rules.length === 0) ? (
        <MobileMuteFiltersEmptyState streamId={streamId} />
      ) : (
        <div>
          {shown.map(({ emptyText, heading, rules }) => (
            <section key={heading}>
              {(emptyText || rules.length > 0) && <RowsHeading>{heading}</RowsHeading>}
              {rules.length === 0 ? (
                emptyText && (
                  <Text size={isTable ? '02' : '04'} className="MuteRuleLists__empty">
                    {emptyText}
                  </Text>
                )
              ) : isTable ? (
                <MuteFiltersTable
                  rules={rules}
                  usernames={usernames}
                  onOptionsClick={setChosen}
                  onRemoveClick={setToDelete}
                />
              ) : (
                rules.map((rule) => (
                  <Swipeable
                    key={rule.id}
                    rightAction={
                      <SwipeableAction
                        activeColor="danger"
                        iconComponent={Delete}
                        onSwipe={() => setToDelete(rule)}
                      >
                        Remove Filter
                      </SwipeableAction>
                    }
                  >
                    <MobileMuteFiltersItem
                      filter={rule}
                      showCreatedDate={isOneFolder}
                      onMuteOptionsClick={() => setChosen(rule)}
                    />
                  </Swipeable>
                ))
              )}
            </section>
          ))}
        </div>
      )}
      {chosen && (
        <MuteOptionsDrawer
          ref={optionsRef}
          filter={chosen}
          isLegacy={!('term' in chosen)}
          usernames={usernames}
          onClose={() => setChosen(undefined)}
          onPauseClick={switchTo(false)}
          onResumeClick={switchTo(true)}
          onRefineClick={(rule) => {
            closeOptions()
            if ('term' in rule) refine(rule)
          }}
          onRemoveClick={(rule) => {
            setChosen(undefined)
            setToDelete(rule)
          }}
          onViewArticlesClick={(rule) => {
            closeOptions()
            openPreview(rule)
          }}
        />
      )}
      {toDelete && (
        <DeleteTopicDrawer
          isFilter
          isLegacy={!('term' in toDelete)}
          ixoTopicToDelete={toDelete}
          onCloseDeleteDrawer={() => setToDelete(undefined)}
          onDeleteConfirmClick={(rule) => void change(rule.id, undefined, remove(rule))}
        />
      )}
    </>
  )
}
