import type { MouseEvent, ReactNode } from 'react'
import { ThemeScope } from '../../../ui/kit/base/ThemeScope'
import { MenuList } from '../../../ui/kit/menu/MenuList'
import './MentionMenu.css'

interface MentionMenuProps {
  'aria-label': string
  children: ReactNode
  minWidth: number
}

/** The menu below a mention that is being typed. */
export function MentionMenu(props: MentionMenuProps) {
  return (
    <ThemeScope theme="contextual">
      {/* biome-ignore lint/a11y/noStaticElementInteractions: only keeps the focus in the text */}
      <div className="MentionMenu floating" onMouseDown={keepFocus}>
        <MenuList {...props} role="menu" />
      </div>
    </ThemeScope>
  )
}

function keepFocus(event: MouseEvent) {
  event.stopPropagation()
  // A click on "No results" closes the menu, because the menu may cover a button.
  if (!(event.target instanceof Element && event.target.closest('[aria-disabled]'))) event.preventDefault()
}
