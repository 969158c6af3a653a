/*
 * Draws a mention as a chip inside a card. OrgProfileMention is the editor's node view and hands
 * the node's attributes and a removal function to OrgProfileChip, which also works without the
 * latter.
 */
import { NodeViewWrapper, type ReactNodeViewProps } from '@tiptap/react'
import { getPartIcon } from '../../../../model/ai/part-icon'
import { isTextPromptPartType } from '../../../../model/ai/prompt-part-type'
import { useOrgProfile } from '../../../../services/queries/org-profiles'
import { partGlyphs } from '../../../../ui/icons/part-glyphs'
import type { MentionItem } from '../mention-extension'
import { OrgProfileCard } from './OrgProfileCard'
import { VariableChipView } from './VariableChipView'

/** The mention in a text that is being written. */
export function OrgProfileMention({ deleteNode, editor, getPos, node }: ReactNodeViewProps) {
  function remove() {
    // Has to be read before the deletion, since the node has no place in the document afterwards.
    // The cursor then goes to where the chip began.
    const place = getPos()
    deleteNode()
    editor.commands.focus(place)
  }
  return (
    <NodeViewWrapper as="span">
      <OrgProfileChip attrs={node.attrs as MentionItem} deleteNode={remove} />
    </NodeViewWrapper>
  )
}

interface OrgProfileChipProps {
  attrs: MentionItem
  /** Missing in a read-only text. */
  deleteNode?: () => void
}

export function OrgProfileChip({ attrs, deleteNode }: OrgProfileChipProps) {
  const { data: profile } = useOrgProfile(attrs.id)
  // The subtype kept in the mention serves until a profile is there.
  const type = profile?.type ?? attrs.subtype
  return (
    <OrgProfileCard
      description={profile?.description ?? attrs.description}
      id={attrs.id}
      isTextItem={isTextPromptPartType(type)}
    >
      <VariableChipView
        deleteNode={deleteNode}
        icon={partGlyphs[getPartIcon({ type })]}
        label={attrs.label.slice(1)}
      />
    </OrgProfileCard>
  )
}
