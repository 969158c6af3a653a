import { type Editor, type Extensions, type JSONContent, Node } from '@tiptap/core'
import { Document } from '@tiptap/extension-document'
import { Paragraph } from '@tiptap/extension-paragraph'
import { Text } from '@tiptap/extension-text'
import { UndoRedo } from '@tiptap/extensions'
import type { EditorView } from '@tiptap/pm/view'
import { EditorContent, useEditor } from '@tiptap/react'
import { type CSSProperties, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { classNames } from '../../../ui/kit/base/class-names'
import { suppressedMentionEditors } from './mention-extension'
import './PromptInput.css'

interface PromptInputProps {
  'aria-label': string
  /** Puts the caret at the end of the text. */
  autoFocus?: boolean
  className?: string
  /** How many rows the field can grow by before it scrolls. Without a number, it always grows with its text. */
  extraRows?: number
  /** Only the extensions of the first render are used. */
  extensions: Extensions
  onChange: (editor: Editor) => void
  placeholder: string
  readOnly?: boolean
  ref?: Ref<Editor>
  /** The minimum height. */
  rows: number
  /** Plain text, with a blank line between paragraphs. */
  value: string
  valueToDoc: (text: string) => JSONContent
}

/** Line breaks within a paragraph come from notes that were written on the phone, and from pasted text. */
const LineBreak = Node.create({
  name: 'lineBreak',
  group: 'inline',
  inline: true,
  selectable: false,
  linebreakReplacement: true,
  parseHTML: () => [{ tag: 'br' }],
  renderHTML: () => ['br'],
  renderText: () => '\n',
})

/** Shift+Enter begins a new paragraph as Enter does, because stored notes show single line breaks as spaces. */
const PromptParagraph = Paragraph.extend({
  addKeyboardShortcuts() {
    return { 'Shift-Enter': () => this.editor.commands.splitBlock() }
  },
})

/** A text field with support for mentions. */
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
      handleDOMEvents: { paste: pasteWords },
    },
    extensions: [Document, PromptParagraph, Text, LineBreak, UndoRedo, ...extensions],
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
    // Keeps the replaced text out of the undo history.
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

/** Markup from elsewhere is left out: the cells of a table would come in as one word. */
function pasteWords(view: EditorView, event: ClipboardEvent): boolean {
  const words = event.clipboardData?.getData('text/plain')
  // What was copied in a field like this one keeps its mentions.
  const isOwn = event.clipboardData?.getData('text/html').includes('<p data-pm-slice=')
  if (!view.editable || !words || isOwn) return false
  event.preventDefault()
  return view.pasteText(words, event)
}
