/*
 * Shows the rows of the mobile menu: plain actions, special states, rows that add and remove, a
 * radio group and titles. MenuItems keeps the chosen density and whether the first person is
 * added; the radio group and that person's row change them. The other handlers are empty, so those
 * rows look the same after a tap.
 */
import { useState } from 'react'
import { Board, Check, Delete, Dislike, Folder, Icon, MarkRead, Person, Share } from '../../../src/ui/icons'
import { Radio } from '../../../src/ui/kit/form/Radio'
import { itemHeaderClass } from '../../../src/ui/mobile/menu/item-header'
import { MobileAddRemoveMenuItem } from '../../../src/ui/mobile/menu/MobileAddRemoveMenuItem'
import { MobileMenuItem } from '../../../src/ui/mobile/menu/MobileMenuItem'
import { MobileMenuItemMarker } from '../../../src/ui/mobile/menu/MobileMenuItemMarker'
import { MobileRadioGroup } from '../../../src/ui/mobile/menu/MobileRadioGroup'
import { Samples } from '../Samples'
import { longName } from '../texts'

/**
 * `as const` makes each entry a fixed pair, so that destructuring gives a label and a glyph with
 * their own types; a plain array would give a union of both for each. The labels also serve as
 * keys and must differ.
 */
const actions = [
  ['Save to board', Board],
  ['Less like this', Dislike],
  ['Share', Share],
  ['Mark as read', MarkRead],
] as const

/**
 * Returns a bare array with no wrapper, so the rows become direct children of whatever element
 * surrounds them.
 */
export function Rows() {
  return actions.map(([label, glyph]) => (
    <MobileMenuItem key={label} onClick={() => {}}>
      <Icon glyph={glyph} color="secondary" />
      {label}
    </MobileMenuItem>
  ))
}

/**
 * The Samples without children only put a label in the flow; the rows that follow stand outside
 * them, directly in the padded page.
 */
export default function MenuItems() {
  // Has to equal the value of one of the radios below for that one to start selected; here it is
  // the second.
  const [density, setDensity] = useState('comfortable')
  // While this is false, `isAdded && …` passes false as the marker, which React renders as
  // nothing. A tap flips it and the "Added" marker appears; the next tap takes it away.
  const [isAdded, setIsAdded] = useState(false)
  return (
    <div className="Page--white-padded">
      <Rows />
      <MobileMenuItem active onClick={() => {}}>
        <Icon glyph={Folder} color="accent" />
        Cities
      </MobileMenuItem>
      <MobileMenuItem danger onClick={() => {}}>
        <Icon glyph={Delete} color="danger" />
        Delete
      </MobileMenuItem>
      <MobileMenuItem onClick={() => {}}>
        <Icon glyph={Folder} color="secondary" />
        {longName}
      </MobileMenuItem>

      <Samples label="add and remove" />
      <MobileAddRemoveMenuItem
        visual={<Icon glyph={Person} color="secondary" />}
        marker={isAdded && <MobileMenuItemMarker icon={<Icon glyph={Check} color="white" />} label="Added" />}
        onClick={() => setIsAdded(!isAdded)}
      >
        Ada Brook
      </MobileAddRemoveMenuItem>
      <MobileAddRemoveMenuItem visual={<Icon glyph={Person} color="secondary" />} loading>
        Jonas Reed
      </MobileAddRemoveMenuItem>
      <MobileAddRemoveMenuItem
        visual={<Icon glyph={Board} color="secondary" />}
        marker={<MobileMenuItemMarker icon={<Icon glyph={Check} color="white" />} label="Saved" />}
        onClick={() => {}}
      >
        {longName}
      </MobileAddRemoveMenuItem>

      <Samples label="choices" />
      <MobileRadioGroup aria-label="Density" name="density" selectedValue={density} onChange={setDensity}>
        <Radio value="compact" />
        <Radio value="comfortable" />
        <Radio value="long">{longName}</Radio>
      </MobileRadioGroup>

      <Samples label="titles">
        <span className={itemHeaderClass({})}>Today</span>
        <span className={itemHeaderClass({ underline: true })}>Today</span>
        <span className={itemHeaderClass({ muted: true })}>Yesterday</span>
      </Samples>
    </div>
  )
}
