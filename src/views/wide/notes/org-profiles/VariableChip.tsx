/*
 * Defines an inline editor node and how it is drawn, saved and read. In the editor,
 * VariableChipInText hands the node's attributes to the shared chip view. In HTML the node is a
 * marked span around its label, and in plain text it is the label alone.
 */
import { Node } from '@tiptap/core'
import { NodeViewWrapper, type ReactNodeViewProps, ReactNodeViewRenderer } from '@tiptap/react'
import type { PartIcon } from '../../../../model/ai/part-icon'
import { partGlyphs } from '../../../../ui/icons/part-glyphs'
import { VariableChipView } from './VariableChipView'

interface VariableChipAttributes {
  id: string | null
  label: string
  icon: PartIcon | null
  disabled: boolean
  nonEditable: boolean
}

/** A placeholder in a text, which is filled in later. The user can drag it to another place. */
export const VariableChip = Node.create({
  name: 'VariableChip',
  group: 'inline',
  inline: true,
  atom: true,
  draggable: true,
  // Tiptap writes these as HTML attributes of the same names and reads them back from there. The
  // defaults fill in for what is missing.
  addAttributes: () => ({
    id: { default: null },
    label: { default: '' },
    icon: { default: null },
    disabled: { default: false },
    nonEditable: { default: false },
  }),
  // Has to match the marker that renderHTML writes, or a saved chip would not be recognized when
  // it is read again.
  parseHTML: () => [{ tag: 'span[data-variable-chip]' }],
  renderHTML: ({ HTMLAttributes, node }) => [
    'span',
    { ...HTMLAttributes, 'data-variable-chip': '' },
    node.attrs.label,
  ],
  renderText: ({ node }) => node.attrs.label,
  addNodeView: () => ReactNodeViewRenderer(VariableChipInText, { as: 'span' }),
})

function VariableChipInText({ deleteNode, node }: ReactNodeViewProps) {
  // With nonEditable the chip has no remove button, while disabled leaves the button visible but
  // inactive.
  const { disabled, icon, label, nonEditable } = node.attrs as VariableChipAttributes
  return (
    <NodeViewWrapper as="span">
      <VariableChipView
        deleteNode={nonEditable ? undefined : deleteNode}
        disabled={disabled}
        icon={icon ? partGlyphs[icon] : undefined}
        label={label}
      />
    </NodeViewWrapper>
  )
}
