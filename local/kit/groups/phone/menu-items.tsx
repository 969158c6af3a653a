/*
 * Shows menu rows for the phone: plain items, items that can be added, a group of radios and the
 * header classes. Two samples respond, the first person's added mark and the density, and their
 * state lives in MenuItems. Rows is exported as well, since the drawer samples fill a drawer with
 * the same four items.
 */
import { useState } from 'react'
import {
  Board,
  Check,
  Delete,
  Dislike,
  Folder,
  Icon,
  MarkRead,
  Person,
  Share,
} from '../../../../src/ui/icons'
import { Radio } from '../../../../src/ui/kit/form/Radio'
import { itemHeaderClass } from '../../../../src/ui/mobile/menu/item-header'
import { MobileAddRemoveMenuItem } from '../../../../src/ui/mobile/menu/MobileAddRemoveMenuItem'
import { MobileMenuItem } from '../../../../src/ui/mobile/menu/MobileMenuItem'
import { MobileMenuItemMarker } from '../../../../src/ui/mobile/menu/MobileMenuItemMarker'
import { MobileRadioGroup } from '../../../../src/ui/mobile/menu/MobileRadioGroup'
import { Samples } from '../../Samples'
import { longName } from '../../texts'

/**
 * Pairs of label and glyph. With as const each pair stays a tuple, so taking it apart in Rows
 * gives a string and a glyph; a plain array would mix both types in either place.
 */
const actions = [
  ['Save to board', Board],
  ['Less like this', Dislike],
  ['Share', Share],
  ['Mark as read', MarkRead],
] as const
const check = <Icon glyph={Check} color="white" />
const press = () => {}

/**
 * Returns the items without a wrapper, so the layout is up to whatever surrounds them. The label
 * serves as the key and must be unique in actions.
 */
export function Rows() {
  return actions.map(([label, glyph]) => (
    <MobileMenuItem key={label} onClick={press}>
      <Icon glyph={glyph} color="secondary" />
      {label}
    </MobileMenuItem>
  ))
}

/**
 * The first person can be toggled, the second is loading and has no handler, and the board with
 * the long name keeps its mark however often it is pressed.
 */
export default function MenuItems() {
  // Starts as the value of the second radio, so the group opens with a choice. The group hands
  // back the new value, and the state returns it as selectedValue.
  const [density, setDensity] = useState('comfortable')
  // When this is false, the marker prop gets false instead of an element, and React draws nothing
  // for false. Each tap flips it, beginning with the mark in view.
  const [isAdded, setIsAdded] = useState(true)
  return (
    <>
      <Samples name="MobileMenuItem" note="active, danger, with a long name" layout="screen">
        <Rows />
        <MobileMenuItem active onClick={press}>
          <Icon glyph={Folder} color="accent" />
          Cities
        </MobileMenuItem>
        <MobileMenuItem danger onClick={press}>
          <Icon glyph={Delete} color="danger" />
          Delete
        </MobileMenuItem>
        <MobileMenuItem onClick={press}>
          <Icon glyph={Folder} color="secondary" />
          {longName}
        </MobileMenuItem>
      </Samples>
      <Samples name="MobileAddRemoveMenuItem" note="tap to add; loading" layout="screen">
        <MobileAddRemoveMenuItem
          visual={<Icon glyph={Person} color="secondary" />}
          marker={isAdded && <MobileMenuItemMarker icon={check} label="Added" />}
          onClick={() => setIsAdded(!isAdded)}
        >
          Ada Brook
        </MobileAddRemoveMenuItem>
        <MobileAddRemoveMenuItem visual={<Icon glyph={Person} color="secondary" />} loading>
          Jonas Reed
        </MobileAddRemoveMenuItem>
        <MobileAddRemoveMenuItem
          visual={<Icon glyph={Board} color="secondary" />}
          marker={<MobileMenuItemMarker icon={check} label="Saved" />}
          onClick={press}
        >
          {longName}
        </MobileAddRemoveMenuItem>
      </Samples>
      <Samples name="MobileRadioGroup" layout="screen">
        <MobileRadioGroup aria-label="Density" name="density" selectedValue={density} onChange={setDensity}>
          <Radio value="compact" />
          <Radio value="comfortable" />
          <Radio value="disabled" disabled />
          <Radio value="long">{longName}</Radio>
        </MobileRadioGroup>
      </Samples>
      <Samples name="itemHeaderClass" note="plain, underlined, muted">
        <span className={itemHeaderClass({})}>Today</span>
        <span className={itemHeaderClass({ underline: true })}>Today</span>
        <span className={itemHeaderClass({ muted: true })}>Yesterday</span>
      </Samples>
    </>
  )
}
