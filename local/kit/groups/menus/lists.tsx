/*
 * Shows list boxes, checkbox rows, radio rows and submenus in open panels, plus one submenu set
 * behind a button. Lists owns the two pieces of state and hands them down: the checked cities feed
 * both sets of checkboxes, and the direction feeds two radio groups and both sort menus. A change
 * made in one place therefore shows in its twins. The ListboxItems and the footer button do
 * nothing when pressed.
 */
import { useState } from 'react'
import { Add, Board, Delete, Down, Icon, Pause, Refine, Up } from '../../../../src/ui/icons'
import { CheckboxMenuItem } from '../../../../src/ui/kit/menu/CheckboxMenuItem'
import { StatefulDropdownButton } from '../../../../src/ui/kit/menu/DropdownButton'
import { Listbox } from '../../../../src/ui/kit/menu/Listbox'
import { ListboxItem } from '../../../../src/ui/kit/menu/ListboxItem'
import { ListboxList } from '../../../../src/ui/kit/menu/ListboxList'
import { Menu } from '../../../../src/ui/kit/menu/Menu'
import { MenuFooterButton } from '../../../../src/ui/kit/menu/MenuFooterButton'
import { MenuGroupLabel } from '../../../../src/ui/kit/menu/MenuGroupLabel'
import { MenuOption } from '../../../../src/ui/kit/menu/MenuOption'
import { MenuRadioGroup, RadioMenuItem } from '../../../../src/ui/kit/menu/MenuRadioGroup'
import { SubMenu } from '../../../../src/ui/kit/menu/SubMenu'
import { NotificationDot } from '../../../../src/ui/kit/overlay/NotificationDot'
import { Samples } from '../../Samples'
import { longName } from '../../texts'

/**
 * The strings are the keys as well as the values looked up in `chosen`, so each has to be unique.
 */
const cities = ['Trams', 'Ferries', 'مقاهي']

export default function Lists() {
  const [chosen, setChosen] = useState(['Trams'])
  // Matched against the `value` of the radio rows. Besides 'asc' and 'desc', the second group can
  // set 'none', which no row of the first group has, so none is selected there.
  const [direction, setDirection] = useState('asc')
  // From ['Trams'], toggling 'Ferries' gives ['Trams', 'Ferries'], and toggling 'Trams' after that
  // gives ['Ferries']. A city is added only when absent, so there are no duplicates. Both branches
  // build a new array, which is needed: React skips the update when it is given the same array
  // again, even a changed one.
  const toggle = (city: string) =>
    setChosen(chosen.includes(city) ? chosen.filter((other) => other !== city) : [...chosen, city])

  // Called twice within one Menu, with the box on either side of the label. The same city keys
  // occur in both results without clashing, because React compares keys within each array and the
  // two arrays are separate children.
  const checkboxes = (isRightCheckbox: boolean) =>
    cities.map((city) => (
      <CheckboxMenuItem
        key={city}
        checked={chosen.includes(city)}
        isRightCheckbox={isRightCheckbox}
        onClick={() => toggle(city)}
      >
        {city}
      </CheckboxMenuItem>
    ))

  // The "Good ideas" and "To discuss" rows keep their looks whatever is pressed, since `selected`
  // is fixed. A MenuGroupLabel without children gives the dividing line between groups. The radio
  // groups named "a" and "b" share one value but not a name: radio inputs of the same name form
  // one group in which only one can be checked, so a common name would set the two lists against
  // each other.
  return (
    <>
      <Samples name="Listbox, ListboxItem" note="with a heading, a line and a button below" layout="rows">
        <div className="floating PanelSample">
          <Listbox aria-label="Boards" deselectable width={300}>
            <MenuGroupLabel>Boards</MenuGroupLabel>
            <ListboxItem onClick={() => {}}>
              <Icon glyph={Board} color="secondary" />
              Good ideas
            </ListboxItem>
            <ListboxItem selected onClick={() => {}}>
              <Icon glyph={Board} color="secondary" />
              To discuss
            </ListboxItem>
            <ListboxItem disabled onClick={() => {}}>
              <Icon glyph={Board} color="secondary" disabled />
              Archive
            </ListboxItem>
            <MenuGroupLabel />
            <ListboxItem danger onClick={() => {}}>
              <Icon glyph={Delete} color="danger" />
              Delete
            </ListboxItem>
            <ListboxItem small onClick={() => {}}>
              {longName}
            </ListboxItem>
          </Listbox>
          <MenuFooterButton onClick={() => {}}>
            <Icon glyph={Add} color="accent" />
            Create a Board
          </MenuFooterButton>
        </div>
      </Samples>
      <Samples name="ListboxList" note="holds what has keys of its own" layout="rows">
        <div className="floating PanelSample">
          <ListboxList aria-label="Boards" minWidth={300}>
            <ListboxItem>Good ideas</ListboxItem>
          </ListboxList>
        </div>
      </Samples>
      <Samples name="CheckboxMenuItem" note="with the box before and after the label" layout="rows">
        <div className="floating PanelSample">
          <Menu aria-label="Cities" minWidth={300}>
            {checkboxes(false)}
            <MenuGroupLabel />
            {checkboxes(true)}
            <CheckboxMenuItem disabled>Disabled</CheckboxMenuItem>
          </Menu>
        </div>
      </Samples>
      <Samples name="MenuRadioGroup, RadioMenuItem" note="with a radio, a glyph, neither" layout="rows">
        <div className="floating PanelSample">
          <Menu aria-label="Order" minWidth={300}>
            <MenuRadioGroup aria-label="Direction" name="a" selectedValue={direction} onChange={setDirection}>
              <RadioMenuItem value="asc">Ascending</RadioMenuItem>
              <RadioMenuItem value="desc">Descending</RadioMenuItem>
            </MenuRadioGroup>
            <MenuGroupLabel />
            <MenuRadioGroup aria-label="Direction" name="b" selectedValue={direction} onChange={setDirection}>
              <RadioMenuItem value="asc" iconComponent={Up}>
                Ascending
              </RadioMenuItem>
              <RadioMenuItem value="desc" iconComponent={Down}>
                Descending
              </RadioMenuItem>
              <RadioMenuItem value="none" hideRadio small>
                Small, without either
              </RadioMenuItem>
            </MenuRadioGroup>
          </Menu>
        </div>
      </Samples>
      <Samples name="SubMenu" note="in the page; in a panel">
        <div className="floating PanelSample">{sortMenu(direction, setDirection)}</div>
        <StatefulDropdownButton dropDownArrow label="Name" menu={sortMenu(direction, setDirection)} />
      </Samples>
    </>
  )
}

/**
 * Called as a plain function and not rendered as a component, so it has no state and builds its
 * elements from the direction at the time of the call. Lists calls it once for the panel and once
 * for the button, and both results write back through the same setter. Choosing 'desc' in one
 * makes Lists render again, and the hint then reads "Descending" in both.
 */
function sortMenu(direction: string, setDirection: (direction: string) => void) {
  return (
    <Menu aria-label="Column" minWidth={240}>
      <SubMenu label="Sort" icon={Refine} hint={direction === 'asc' ? 'Ascending' : 'Descending'}>
        <MenuRadioGroup aria-label="Direction" name="c" selectedValue={direction} onChange={setDirection}>
          <RadioMenuItem value="asc" iconComponent={Up} small>
            Ascending
          </RadioMenuItem>
          <RadioMenuItem value="desc" iconComponent={Down} small>
            Descending
          </RadioMenuItem>
        </MenuRadioGroup>
      </SubMenu>
      <SubMenu label="New" dot={<NotificationDot />}>
        <MenuOption>Nothing yet</MenuOption>
      </SubMenu>
      <MenuOption>
        <Icon glyph={Pause} color="secondary" />
        Pause
      </MenuOption>
    </Menu>
  )
}
