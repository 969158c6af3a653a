/*
 * Shows menus that have a field to search in, and the rows such menus are made of. There are two
 * ways of searching: Folders filters the names itself and gives InputMenu finished rows, while
 * Boards hands all its items and the typed text to Combobox and only says how to draw one item.
 * The sample data is shared at module level. Rows uses no menu at all and supplies the context for
 * its options itself.
 */
import { FloatingList } from '@floating-ui/react'
import { type ComponentProps, useRef, useState } from 'react'
import { includesNormalized } from '../../../../src/model/text/diacritics'
import { Add, Board, Folder, Icon } from '../../../../src/ui/icons'
import { Button } from '../../../../src/ui/kit/base/Button'
import { Loading } from '../../../../src/ui/kit/display/Loading'
import { Combobox } from '../../../../src/ui/kit/menu/Combobox'
import { ComboboxItem } from '../../../../src/ui/kit/menu/ComboboxItem'
import { DropdownButton } from '../../../../src/ui/kit/menu/DropdownButton'
import { InputMenu } from '../../../../src/ui/kit/menu/InputMenu'
import { ListboxItem } from '../../../../src/ui/kit/menu/ListboxItem'
import { MenuFooterButton } from '../../../../src/ui/kit/menu/MenuFooterButton'
import { MenuGroupLabel } from '../../../../src/ui/kit/menu/MenuGroupLabel'
import { OptionListContext } from '../../../../src/ui/kit/menu/OptionItem'
import { Posed } from '../../Posed'
import { Samples } from '../../Samples'
import { longArabicName, longName } from '../../texts'

/**
 * Used as keys in the folder list, so no two may be equal.
 */
const names = ['Trams', 'Ferries', 'Cafés', 'Parks', 'Bakers', longArabicName, longName]
/**
 * Built once, outside the components, so each board stays the same object from render to render.
 * The slices taken in Boards copy the array but not the objects, so a chosen board is identical to
 * the one in the items, even when compared by reference.
 */
const boards = names.map((label) => ({ label }))
const boardGlyph = <Icon glyph={Board} color="tertiary" />

/**
 * In the second Combobox, `childrenOverride` stands in place of the rows, so the function that
 * would draw a row just returns null.
 */
export default function SearchableMenus() {
  return (
    <>
      <Samples name="InputMenu" note="with folders to find; while they load">
        <FolderButton label="Folder" />
        <FolderButton label="Loading" loading />
      </Samples>
      <Samples name="Combobox" note="in groups; in place of its rows, something else">
        <Boards />
        <Combobox
          items={names}
          trigger={<Button importance="secondary">Loading</Button>}
          childrenOverride={<Loading details="boards" />}
        >
          {() => null}
        </Combobox>
      </Samples>
      <Samples name="ComboboxItem, AddRemoveButton" note="at rest and under a mouse" layout="rows">
        <Rows />
      </Samples>
    </>
  )
}

/** A tap on the field leaves the menu open, one on a row closes it. */
function FolderButton({ label, loading }: { label: string; loading?: boolean }) {
  // The button is controlled: it reports opening and closing through `onOpenChange`, and a tap on
  // a row sets the same state to false. The choice itself is not stored, as `onChoose` takes no
  // name, so the label stays as it was given.
  const [isOpen, setIsOpen] = useState(false)
  return (
    <DropdownButton
      dropDownArrow
      isOpen={isOpen}
      label={label}
      menu={<Folders loading={loading} onChoose={() => setIsOpen(false)} />}
      onOpenChange={setIsOpen}
    />
  )
}

/**
 * The typed text lives here and not in FolderButton, so it lasts as long as this component stays
 * mounted.
 */
function Folders({ loading, onChoose }: { loading?: boolean; onChoose: () => void }) {
  const [text, setText] = useState('')
  // Worked out anew on each render, and it decides between two props. With no match, the hint is
  // 'No folders found.' and `menuItems` is false; with at least one match, the hint is false and
  // the rows follow their heading. So exactly one of them is given, and the heading never stands
  // alone. `loading` is passed on regardless of the result.
  const found = names.filter((name) => includesNormalized(name, text))
  return (
    <InputMenu
      hint={found.length === 0 && 'No folders found.'}
      loading={loading}
      menuItems={
        found.length > 0 && [
          <MenuGroupLabel key="label">Folders</MenuGroupLabel>,
          ...found.map((name) => (
            <ListboxItem key={name} onClick={onChoose}>
              <Icon glyph={Folder} color="tertiary" />
              {name}
            </ListboxItem>
          )),
        ]
      }
      onChange={setText}
      placeholder="Find folder"
      value={text}
    />
  )
}

/**
 * Starts with the second board, 'Ferries', chosen. The groups split the seven boards without
 * overlap: `slice(0, 1)` puts 'Trams' under "Suggested" and `slice(1)` puts the other six under
 * "Team Boards". The typed text has two uses: Combobox gets it as the field's value, and each row
 * gets it as `matchingText`, so both have to come from the same state. `onChange` replaces the
 * whole array of chosen boards.
 */
function Boards() {
  const [chosen, setChosen] = useState(boards.slice(1, 2))
  const [text, setText] = useState('')
  return (
    <Combobox
      emptyMessage="No boards found."
      footerButton={
        <MenuFooterButton onClick={() => {}}>
          <Icon glyph={Add} color="accent" />
          Create a Board
        </MenuFooterButton>
      }
      grouped
      inputValue={text}
      items={[
        { label: 'Suggested', items: boards.slice(0, 1) },
        { label: 'Team Boards', items: boards.slice(1) },
      ]}
      onChange={setChosen}
      onInputValueChange={setText}
      placeholder="Find board"
      trigger={<Button importance="secondary">Save to board</Button>}
      value={chosen}
      width="21.875rem"
    >
      {(board) => (
        <ComboboxItem label={board.label} matchingText={text} value={board} verb="save" visual={boardGlyph} />
      )}
    </Combobox>
  )
}

/**
 * Draws the three rows twice, at rest and hovered, which makes six. `flatMap` joins them into one
 * array, so the key needs the state as well as the value: 'at rest Trams' and 'hovered Trams'
 * would otherwise be the same. `isSelected` holds for everything but 'Trams', so 'Ferries' and
 * 'Parks' appear as selected, and since `onChoose` does nothing, it stays that way.
 */
function Rows() {
  const rowsRef = useRef([])
  // `Pick` takes the types of `disabled` and `verb` from ComboboxItem itself, so a change to its
  // props is checked here. `value` is declared as a string because it is also used as the label.
  const rows: (Pick<ComponentProps<typeof ComboboxItem>, 'disabled' | 'verb'> & { value: string })[] = [
    { value: 'Trams' },
    { value: 'Ferries', verb: 'save' },
    { value: 'Parks', disabled: true },
  ]
  return (
    <OptionListContext
      value={{ activeIndex: null, isSelected: (value) => value !== 'Trams', onChoose: () => {} }}
    >
      <FloatingList elementsRef={rowsRef}>
        <div role="listbox" aria-label="Boards" className="floating MenuSample">
          {['at rest', 'hovered'].flatMap((state) =>
            rows.map((row) => (
              <Posed key={`${state} ${row.value}`} as={state}>
                <ComboboxItem {...row} label={row.value} visual={boardGlyph} />
              </Posed>
            )),
          )}
        </div>
      </FloatingList>
    </OptionListContext>
  )
}
