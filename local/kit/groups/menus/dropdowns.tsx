/*
 * Shows dropdown toggles on their own, then buttons that open a menu, then the menu lying open in
 * a panel. One `articleMenu` element serves the StatefulDropdownButtons and the panel, so an edit
 * to it shows in all of them. Here no code tracks which menu is open; the only state is the text
 * in each Clearable.
 */
import { useState } from 'react'
import { Board, Delete, Icon, Mute, Notebook, Options, Share } from '../../../../src/ui/icons'
import { Button } from '../../../../src/ui/kit/base/Button'
import { StatefulDropdownButton } from '../../../../src/ui/kit/menu/DropdownButton'
import { DropdownMenu, DropdownMenuGroup, DropdownMenuItem } from '../../../../src/ui/kit/menu/DropdownMenu'
import { DropdownToggle } from '../../../../src/ui/kit/menu/DropdownToggle'
import { Menu } from '../../../../src/ui/kit/menu/Menu'
import { MenuOption } from '../../../../src/ui/kit/menu/MenuOption'
import { Samples } from '../../Samples'
import { longArabicName, longName } from '../../texts'

/**
 * Drives two rows of toggles and, through `(typeof importances)[number]`, the prop type of
 * Clearable. That type is the union of the three literals thanks to `as const`, so a value added
 * here reaches both rows and the type at once.
 */
const importances = ['primary', 'secondary', 'tertiary'] as const
const notebook = <Icon glyph={Notebook} color="secondary" />

/**
 * The toggle with `isOpen` only poses as open, as no menu belongs to it. For the long menu,
 * `Array.from` calls its mapper with the indexes 0 to 39, and adding 1 gives "Board 1" to "Board
 * 40"; these labels are all different and so can be the keys.
 */
export default function Dropdowns() {
  return (
    <>
      <Samples name="DropdownToggle" note="with an arrow, open, with something to clear, disabled">
        {importances.map((importance) => (
          <DropdownToggle key={importance} dropDownArrow importance={importance} label="Newest" />
        ))}
        <DropdownToggle dropDownArrow dropDownArrowAnimate isOpen label="Newest" />
        {importances.map((importance) => (
          <Clearable key={importance} importance={importance} />
        ))}
        <DropdownToggle dropDownArrow disabled label="Newest" />
        <DropdownToggle clearable disabled label="Cities" />
      </Samples>
      <Samples name="DropdownButton" note="at its left, in the middle, at its right; with a caret">
        {(['left', 'center', 'right'] as const).map((align) => (
          <StatefulDropdownButton key={align} align={align} dropDownArrow label={align} menu={articleMenu} />
        ))}
        <StatefulDropdownButton
          aria-label="More options"
          caret
          iconStart={<Icon glyph={Options} />}
          menu={articleMenu}
          tooltipContent="More options"
        />
      </Samples>
      <Samples name="Menu, MenuOption" note="as it stands in a panel" layout="rows">
        <div className="floating PanelSample">{articleMenu}</div>
      </Samples>
      <Samples name="DropdownMenu" note="in groups, with a caret and a tooltip; at the end; with 40 boards">
        <DropdownMenu
          caret
          tooltipContent="Save to a notebook"
          trigger={<Button importance="secondary">Notebooks</Button>}
        >
          <DropdownMenuGroup label="Personal Notebooks">
            <DropdownMenuItem label="Trams" visual={notebook} />
            <DropdownMenuItem label="Bakers" subLabel="12 notes" visual={notebook} />
            <DropdownMenuItem label="Ferries" visual={notebook} disabled />
          </DropdownMenuGroup>
          <DropdownMenuGroup label="Business Notebooks">
            <DropdownMenuItem label={longArabicName} visual={notebook} />
          </DropdownMenuGroup>
        </DropdownMenu>
        <DropdownMenu align="end" trigger={<Button importance="secondary">All boards, by name</Button>}>
          {Array.from({ length: 40 }, (_, index) => `Board ${index + 1}`).map((label) => (
            <DropdownMenuItem key={label} label={label} visual={<Icon glyph={Board} color="secondary" />} />
          ))}
        </DropdownMenu>
      </Samples>
    </>
  )
}

/**
 * Stands below the component that uses it, which works because Dropdowns reads it while rendering,
 * after the whole module has run. Using it in a module-level constant higher up would throw, as a
 * `const` cannot be read before its declaration. The menu is a description, so each place that
 * shows it mounts its own copy.
 */
const articleMenu = (
  <Menu aria-label="Article" minWidth={200}>
    <MenuOption>
      <Icon glyph={Share} color="secondary" />
      Share
    </MenuOption>
    <MenuOption disabled>
      <Icon glyph={Mute} color="secondary" disabled />
      Mute
    </MenuOption>
    <MenuOption danger>
      <Icon glyph={Delete} color="danger" />
      Delete
    </MenuOption>
    <MenuOption>{longName}</MenuOption>
  </Menu>
)

/**
 * Each instance starts with 'Cities' and can be cleared once. Clearing stores an empty string,
 * which does two things in the next render: `clearable` becomes false, and `||` makes the label
 * fall back to 'All folders'. Nothing here sets the text again, so it stays cleared until the
 * component is mounted anew.
 */
function Clearable({ importance }: { importance: (typeof importances)[number] }) {
  const [value, setValue] = useState('Cities')
  return (
    <DropdownToggle
      clearable={value !== ''}
      dropDownArrow
      importance={importance}
      label={value || 'All folders'}
      onClear={() => setValue('')}
    />
  )
}
