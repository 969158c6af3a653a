import { BaseMenuItem } from '../../../ui/kit/menu/BaseMenuItem'
import { MentionMenu } from './MentionMenu'
import type { MentionMenuProps } from './mention-extension'
import { useMentionMenu } from './use-mention-menu'

/** A plain list of what a text can mention: people, channels or vulnerabilities. */
export function NoteMentionMenu(props: MentionMenuProps) {
  const getRowProps = useMentionMenu(props, { loop: true })
  const { items, loading, query } = props
  // A text with a blank, or a number, that matches nothing is not meant as a mention.
  if (items.length === 0 && /\s|^\d+$/.test(query)) return null
  return (
    <MentionMenu aria-label="Mention" minWidth={200}>
      {items.length === 0 && (
        <BaseMenuItem role="menuitem" disabled aria-label={loading ? undefined : 'No mention matches'}>
          {loading ? 'Loading …' : 'No results'}
        </BaseMenuItem>
      )}
      {items.map((item, place) => (
        <BaseMenuItem
          key={item.label}
          {...getRowProps(item, place)}
          aria-label={`Add mention ${item.label.replace(/^[@+]/, '')}`}
        >
          {item.label}
        </BaseMenuItem>
      ))}
    </MentionMenu>
  )
}
