/*
 * Lays out menu rows in their various states for the kit's display page: plain labels and base
 * items, items with a glyph and a second line, and a list of options that can be chosen. The first
 * two groups are fixed markup without state. The option list keeps its choice in its own component
 * and hands it to the rows through a context, so a choice there redraws that list and leaves the
 * other samples alone.
 */
import { FloatingList } from '@floating-ui/react'
import { useRef, useState } from 'react'
import { Board, Check, Icon } from '../../../../src/ui/icons'
import { BaseMenuItem } from '../../../../src/ui/kit/menu/BaseMenuItem'
import { MenuItem } from '../../../../src/ui/kit/menu/MenuItem'
import { MenuLabelRow } from '../../../../src/ui/kit/menu/MenuLabelRow'
import { OptionItem, OptionListContext } from '../../../../src/ui/kit/menu/OptionItem'
import { Samples } from '../../Samples'
import { longName } from '../../texts'

/**
 * Each label serves as React key, as value and as visible text, so two equal labels would clash
 * and be marked as chosen together. The Arabic one brings a right-to-left row into the list.
 */
const boards = ['Good ideas', 'To discuss', 'أفكار جيدة']
const board = <Icon glyph={Board} color="secondary" />

export default function MenuRows() {
  return (
    <>
      <Samples name="MenuLabelRow, BaseMenuItem" note="by state" layout="rows">
        <div role="menu" aria-label="Sort" className="floating MenuSample">
          <MenuLabelRow tagName="div">A label</MenuLabelRow>
          <BaseMenuItem component="div" role="menuitem">
            At rest
          </BaseMenuItem>
          <BaseMenuItem component="div" role="menuitem" selected>
            Selected
          </BaseMenuItem>
          <BaseMenuItem component="div" role="menuitem" active>
            Tinted when the arrow keys have led here
          </BaseMenuItem>
          <BaseMenuItem component="div" role="menuitem" disabled>
            Disabled
          </BaseMenuItem>
          <BaseMenuItem component="div" role="menuitem" danger>
            Delete
          </BaseMenuItem>
          <BaseMenuItem component="div" role="menuitem" small>
            Small
          </BaseMenuItem>
          <BaseMenuItem component="div" role="menuitem">
            {longName}
          </BaseMenuItem>
        </div>
      </Samples>
      <Samples name="MenuItem" note="with a glyph, a second line, something after" layout="rows">
        <div role="menu" aria-label="Boards" className="floating MenuSample">
          <MenuItem role="menuitem" label="Good ideas" visual={board} />
          <MenuItem
            role="menuitem"
            label="Good ideas"
            subLabel="12 articles"
            visual={board}
            elementAfter={<Icon glyph={Check} color="accent" />}
          />
        </div>
      </Samples>
      <Samples name="OptionItem" note="tap to choose" layout="rows">
        <Boards />
      </Samples>
    </>
  )
}

function Boards() {
  // FloatingList fills this array with the elements of the rows that register with it. It is a
  // ref, so filling it causes no new render.
  const elements = useRef<(HTMLElement | null)[]>([])
  // Starts with 'Good ideas'. Once a row hands 'To discuss' to `onChoose`, `isSelected` is true
  // for that value alone, as strings are compared with `===`. Values must not be functions: React
  // would call one as an updater instead of storing it.
  const [chosen, setChosen] = useState<unknown>(boards[0])
  return (
    <OptionListContext
      value={{ activeIndex: null, isSelected: (value) => value === chosen, onChoose: setChosen }}
    >
      <FloatingList elementsRef={elements}>
        <div role="listbox" aria-label="Boards" className="floating MenuSample">
          {boards.map((label) => (
            <OptionItem key={label} value={label} label={label} />
          ))}
          <OptionItem value="Archive" label="Archive" disabled />
        </div>
      </FloatingList>
    </OptionListContext>
  )
}
