/*
 * Draws menu rows inside the containers their roles call for. The menu rows get their looks from
 * fixed props and have no handlers, so even the active one is just posed. Boards is the live part:
 * it passes the chosen value and the setter down through OptionListContext, and its options depend
 * on that context, not on props, for being selected.
 */
import { FloatingList } from '@floating-ui/react'
import { useRef, useState } from 'react'
import { Board, Check, Icon } from '../../../src/ui/icons'
import { BaseMenuItem } from '../../../src/ui/kit/display/BaseMenuItem'
import { MenuItem } from '../../../src/ui/kit/display/MenuItem'
import { MenuLabelRow } from '../../../src/ui/kit/display/MenuLabelRow'
import { OptionItem, OptionListContext } from '../../../src/ui/kit/display/OptionItem'
import { Samples } from '../Samples'
import { longName } from '../texts'

/**
 * Each string is key, value and label at once, so they must differ from each other and from
 * 'Archive', which is added separately; two equal values would be selected together.
 */
const boards = ['Good ideas', 'To discuss', 'أفكار جيدة']

/**
 * A `menuitem` role is valid only inside a menu, so the wrappers carry `role="menu"` and a label
 * of their own.
 */
export default function MenuRows() {
  return (
    <>
      <Samples label="rows: plain, small, danger, disabled, selected, reached by the arrow keys">
        <div role="menu" aria-label="Sort" className="floating MenuSample">
          <MenuLabelRow tagName="div">Sort by</MenuLabelRow>
          <BaseMenuItem component="div" role="menuitem">
            Latest
          </BaseMenuItem>
          <BaseMenuItem component="div" role="menuitem" small>
            Oldest
          </BaseMenuItem>
          <BaseMenuItem component="div" role="menuitem" danger>
            Delete
          </BaseMenuItem>
          <BaseMenuItem component="div" role="menuitem" disabled>
            Most popular
          </BaseMenuItem>
          <BaseMenuItem component="div" role="menuitem" selected>
            Most popular
          </BaseMenuItem>
          <BaseMenuItem component="div" role="menuitem" active>
            Latest
          </BaseMenuItem>
          <BaseMenuItem component="div" role="menuitem">
            {longName}
          </BaseMenuItem>
        </div>
      </Samples>
      <Samples label="with a second line, a glyph, something after">
        <div role="menu" aria-label="Boards" className="floating MenuSample">
          <MenuItem role="menuitem" label="Good ideas" visual={<Icon glyph={Board} color="secondary" />} />
          <MenuItem
            role="menuitem"
            label="Good ideas"
            subLabel="12 articles"
            visual={<Icon glyph={Board} color="secondary" />}
            elementAfter={<Icon glyph={Check} color="accent" />}
          />
        </div>
      </Samples>
      <Samples label="options: tap to choose">
        <Boards />
      </Samples>
    </>
  )
}

/**
 * Holds one choice at a time. Nothing is selected at first, as `chosen` is undefined; choosing 'To
 * discuss' stores that string, and `isSelected` is then true for it alone. The `===` test works
 * because the values are strings; objects rebuilt on each render would never match. With
 * `activeIndex` null, no option counts as reached by the keyboard.
 */
function Boards() {
  // FloatingList fills this array with the elements of the items that register with it, ordered by
  // index. A ref keeps the same array across renders and causes no render when it is filled.
  const elements = useRef<(HTMLElement | null)[]>([])
  const [chosen, setChosen] = useState<unknown>()
  return (
    <OptionListContext
      value={{ activeIndex: null, isSelected: (board) => board === chosen, onChoose: setChosen }}
    >
      <FloatingList elementsRef={elements}>
        <div role="listbox" aria-label="Boards" className="floating MenuSample">
          {boards.map((board) => (
            <OptionItem key={board} value={board} label={board} />
          ))}
          <OptionItem value="Archive" label="Archive" disabled />
        </div>
      </FloatingList>
    </OptionListContext>
  )
}
