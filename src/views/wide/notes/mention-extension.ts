import { shift } from '@floating-ui/react'
import type { Editor } from '@tiptap/core'
import { Mention, type MentionOptions } from '@tiptap/extension-mention'
import { PluginKey } from '@tiptap/pm/state'
import { type ReactNodeViewProps, ReactNodeViewRenderer, ReactRenderer } from '@tiptap/react'
import type { SuggestionOptions, SuggestionProps, Trigger } from '@tiptap/suggestion'
import type { ComponentType, FunctionComponent, Ref } from 'react'
import { escapePattern } from '../../../model/text/escape-pattern'
import { findOverlayRoot } from '../../../ui/kit/overlay/OverlayRoot'
import './mention-extension.css'

/** Not an interface, which the types of TipTap don't accept here. */
export type MentionItem = {
  /** The text of the mention, including its sign. */
  label: string
  id?: string
  description?: string
  subtype?: string
}

export interface MentionMenuProps
  extends Pick<
    SuggestionProps<MentionItem, MentionItem>,
    'command' | 'editor' | 'items' | 'loading' | 'query'
  > {
  ref?: Ref<MentionMenuHandle>
}

export interface MentionMenuHandle {
  /** Returns whether the menu has handled the key. */
  onKeyDown: (event: KeyboardEvent) => boolean
}

interface MentionKind {
  name: string
  /** The character that opens the menu. */
  char: string
  fetchItems: (query: string) => Promise<MentionItem[]>
  /** In ms. Set it when `fetchItems` sends requests, so that they wait until the user stops typing. */
  fetchItemsDebounceMs?: number
  /** Renders the mention in the text, where it is more than a word. */
  mentionComponent?: ComponentType<ReactNodeViewProps>
  menu: FunctionComponent<MentionMenuProps>
}

/** Editors whose text was set by the app. No menu opens for the mentions in it until the user types. */
export const suppressedMentionEditors = new WeakSet<Editor>()

/** Creates the TipTap extension for a kind of mention. Typing its sign opens a menu of what can be mentioned. */
export function createMentionExtension({
  name,
  char,
  fetchItems,
  fetchItemsDebounceMs,
  mentionComponent,
  menu,
}: MentionKind) {
  return Mention.extend<MentionOptions<MentionItem, MentionItem>>({
    name,
    addAttributes() {
      return { ...this.parent?.(), description: keep('description'), subtype: keep('subtype') }
    },
    addNodeView: mentionComponent && (() => ReactNodeViewRenderer(mentionComponent, { as: 'span' })),
    // Pasted markup can hold mentions that name nobody.
    parseHTML: () => [{ tag: `span[data-type="${name}"][data-label^="${char}"]` }],
  }).configure({
    HTMLAttributes: { class: 'Mention' },
    deleteTriggerWithBackspace: true,
    renderText: ({ node }) => node.attrs.label,
    renderHTML: ({ node, options }) => ['span', options.HTMLAttributes, node.attrs.label],
    suggestion: {
      char,
      pluginKey: new PluginKey(`mention-${name}`),
      allowSpaces: true,
      // The menu closes with the focus and comes back with it. It stays open while the user is in another window.
      allow: ({ editor }) =>
        !suppressedMentionEditors.has(editor) && (editor.isFocused || !document.hasFocus()),
      command: insertMention,
      debounce: fetchItemsDebounceMs,
      // `allow` closes the menu instead: a click on the tooltip of a row would count as outside.
      dismissOnOutsideClick: false,
      findSuggestionMatch,
      floatingUi: { strategy: 'fixed', middleware: [shift({ padding: 8 })] },
      items: ({ query }) => fetchItems(query),
      render: () => createMentionSuggestionRenderer(menu),
    },
  })

  function insertMention({ editor, range, props: item }: Chosen) {
    const { doc, selection } = editor.state
    // Punctuation that the user has typed after the name.
    const rest = doc.textBetween(range.from, range.to).slice(item.label.length)
    const hasBlank = selection.$to.nodeAfter?.text?.startsWith(' ')
    const mention = { type: name, attrs: { ...item, mentionSuggestionChar: char } }
    editor
      .chain()
      .focus()
      .insertContentAt({ from: range.from, to: range.to + (hasBlank ? 1 : 0) }, [
        mention,
        { type: 'text', text: `${rest} ` },
      ])
      .run()
  }
}

/** An attribute of the mention that is also kept in copied text. */
function keep(name: string) {
  const attribute = `data-mention-${name}`
  return {
    default: null,
    parseHTML: (element: HTMLElement) => element.getAttribute(attribute),
    renderHTML: ({ [name]: value }: Record<string, unknown>) => (value ? { [attribute]: value } : {}),
  }
}

type Chosen = Parameters<NonNullable<SuggestionOptions<MentionItem, MentionItem>['command']>>[0]

/** Ignores signs within words and addresses, where they have another meaning. */
function findSuggestionMatch({ char, $position }: Trigger) {
  const pattern = String.raw`^.*(?<![\p{L}\p{M}\p{N}_@#+])${escapePattern(char)}(?!\s)(.*)$`
  const query = new RegExp(pattern, 'su').exec($position.nodeBefore?.text ?? '')?.[1]
  if (query === undefined) return null
  const text = char + query
  return { query, range: { from: $position.pos - text.length, to: $position.pos }, text }
}

function createMentionSuggestionRenderer(
  menu: FunctionComponent<MentionMenuProps>,
): ReturnType<NonNullable<SuggestionOptions<MentionItem, MentionItem>['render']>> {
  let drawn: ReactRenderer<MentionMenuHandle, MentionMenuProps>
  let unmount: () => void
  return {
    onStart({ command, editor, items, loading, mount, query }) {
      drawn = new ReactRenderer(menu, {
        className: 'MentionPlace',
        editor,
        props: { command, editor, items, loading, query },
      })
      findOverlayRoot().append(drawn.element)
      unmount = mount(drawn.element)
    },
    onUpdate({ command, items, loading, query }) {
      // The last items stay until there are new ones, so that a quick Enter can choose one.
      drawn.updateProps({ command, items: loading ? drawn.props.items : items, loading, query })
    },
    onKeyDown: ({ event }) => drawn.ref?.onKeyDown(event) ?? false,
    onExit() {
      unmount()
      drawn.destroy()
    },
  }
}
