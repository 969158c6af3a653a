/*
 * Renders the rows of the mention menu and puts a check between the choice of a row and its
 * insertion. A click on a row, or a key handled by useMentionMenu, leads to askChoose, which
 * fetches the profiles and calls the original command only if the chosen entry has something in
 * it.
 */
import { getPartIcon } from '../../../../model/ai/part-icon'
import { isTextPromptPartType } from '../../../../model/ai/prompt-part-type'
import { fetchOrgProfiles } from '../../../../services/queries/org-profiles'
import { Icon } from '../../../../ui/icons'
import { partGlyphs } from '../../../../ui/icons/part-glyphs'
import { MatchingTextLabel } from '../../../../ui/kit/display/Highlighter'
import { BaseMenuItem } from '../../../../ui/kit/menu/BaseMenuItem'
import { MenuGroupLabel } from '../../../../ui/kit/menu/MenuGroupLabel'
import { MentionMenu } from '../MentionMenu'
import type { MentionItem, MentionMenuProps } from '../mention-extension'
import { useMentionMenu } from '../use-mention-menu'
import './MentionSuggestion.css'
import { OrgProfileCard } from './OrgProfileCard'

/** The menu of all entries of the team's profile that a text can mention. */
export function MentionSuggestion({ command, ...props }: MentionMenuProps) {
  const { editor, items, loading, query } = props
  // The wrapped command is given to the hook, so that keys and clicks both pass through the check
  // in askChoose.
  const getRowProps = useMentionMenu(
    { ...props, command: (item) => void askChoose(item, command) },
    { usesTab: true },
  )
  // Rows that are already there stay visible while others load. The return stands below the hook,
  // because React needs the same hooks in each render.
  if (loading && items.length === 0) return null
  return (
    <MentionMenu aria-label="Org Profile items" minWidth={336}>
      <MenuGroupLabel>Org Profile items</MenuGroupLabel>
      {items.length === 0 && (
        <BaseMenuItem role="menuitem" disabled>
          No org profiles found
        </BaseMenuItem>
      )}
      {items.map((item, place) => (
        <OrgProfileCard
          key={item.id}
          description={item.description}
          id={item.id}
          isTextItem={isTextPromptPartType(item.subtype)}
          onClose={() => editor.commands.blur()}
        >
          <BaseMenuItem {...getRowProps(item, place)}>
            <Icon glyph={partGlyphs[getPartIcon({ type: item.subtype })]} color="secondary" />
            <span className="MentionSuggestion__item">
              <MatchingTextLabel label={item.label.slice(1)} matchingText={query} />
              <span className="MentionSuggestion__item--description">{item.description}</span>
            </span>
          </BaseMenuItem>
        </OrgProfileCard>
      ))}
    </MentionMenu>
  )
}

async function askChoose(item: MentionItem, choose: (item: MentionItem) => void) {
  // An entry that is no longer among the profiles gives undefined here and then counts as empty.
  const profile = (await fetchOrgProfiles()).find(({ id }) => id === item.id)
  // A text is empty without content, and a list without entities: a missing array and one of
  // length 0 both give true.
  const isEmpty = isTextPromptPartType(item.subtype) ? !profile?.content : !profile?.entities?.length
  if (isEmpty) corvane.service('toast').showMessage('Empty lists can’t be added')
  else choose(item)
}
