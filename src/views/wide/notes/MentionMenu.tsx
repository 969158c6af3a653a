import type { MouseEvent, ReactNode } from 'react'
import { ThemeScope } from '../../../ui/kit/base/ThemeScope'
import { MenuList } from '../../../ui/kit/menu/MenuList'
import './MentionMenu.css'

interface MentionMenuProps {
  'aria-label': string
  children: ReactNode
  minWidth: number
}

/** The panel below a mention that is being typed. */
export function MentionMenu(props: MentionMenuProps) {
  return (
    <ThemeScope theme="contextual">
      {/* biome-ignore lint/a11y/noStaticElementInteractions: leaves the text the focus */}
      <div className="MentionMenu floating" onMouseDown={keepFocus}>
        <MenuList {...props} role="menu" />
      </div>
    </ThemeScope>
  )
}

function keepFocus(event: MouseEvent) {
  event.preventDefault()
  event.stopPropagation()
}
