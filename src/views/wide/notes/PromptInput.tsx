import type { Editor, Extensions, JSONContent } from '@tiptap/core'
import { Document } from '@tiptap/extension-document'
import { Paragraph } from '@tiptap/extension-paragraph'
import { Text } from '@tiptap/extension-text'
import { UndoRedo } from '@tiptap/extensions'
import { EditorContent, useEditor } from '@tiptap/react'
import { type CSSProperties, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { classNames } from '../../../ui/kit/base/class-names'
import { suppressedMentionEditors } from './mention-extension'
import './PromptInput.css'

interface PromptInputProps {
  'aria-label': string
  /** With the caret behind the text. */
  autoFocus?: boolean
  className?: string
  /** It grows by so many, and scrolls then. Without them it grows with its text. */
  extraRows?: number
  /** Those of the first time stay. */
  extensions: Extensions
  onChange: (editor: Editor) => void
  placeholder: string
  readOnly?: boolean
  ref?: Ref<Editor>
  /** So high at least. */
  rows: number
  /** Paragraphs have a blank line between them. */
  value: string
  valueToDoc: (text: string) => JSONContent
}

/** Lines are paragraphs, however they are begun. */
const PromptParagraph = Paragraph.extend({
  addKeyboardShortcuts() {
    return { 'Shift-Enter': () => this.editor.commands.splitBlock() }
  },
})

/** A text in which something can be mentioned. */
export function PromptInput({
  'aria-label': label,
  autoFocus = false,
  className,
  extraRows,
  extensions,
  onChange,
  placeholder,
  readOnly = false,
  ref,
  rows,
  value,
  valueToDoc,
}: PromptInputProps) {
  const lastValue = useRef(value)
  const [options] = useState(() => ({
    autofocus: autoFocus && ('end' as const),
    content: valueToDoc(value),
    editorProps: {
      attributes: { role: 'textbox', 'aria-label': label, 'aria-multiline': 'true', dir: 'auto' },
    },
    extensions: [Document, PromptParagraph, Text, UndoRedo, ...extensions],
  }))
  const editor = useEditor({
    ...options,
    onCreate: ({ editor }) => suppressedMentionEditors.add(editor),
    onUpdate({ editor }) {
      lastValue.current = editor.getText()
      onChange(editor)
    },
  })
  useImperativeHandle(ref, () => editor, [editor])

  useEffect(() => {
    if (value === lastValue.current) return
    lastValue.current = value
    suppressedMentionEditors.add(editor)
    // Undoing what is written now does not bring back what was there before.
    editor.chain().setMeta('addToHistory', false).setContent(valueToDoc(value), { emitUpdate: false }).run()
  })
  useEffect(() => editor.setEditable(!readOnly, false), [editor, readOnly])

  return (
    <EditorContent
      editor={editor}
      className={classNames('PromptInput', className)}
      data-placeholder={value ? undefined : placeholder}
      onKeyDownCapture={() => suppressedMentionEditors.delete(editor)}
      style={{ '--rows': rows, '--most-rows': extraRows && rows + extraRows } as CSSProperties}
    />
  )
}
