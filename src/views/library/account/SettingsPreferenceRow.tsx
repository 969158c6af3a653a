/*
 * Turns the definition of a preference into a control: its kind leads to radio buttons, a button
 * or a text field. The row holds the value in its own state and passes each change to the
 * preferences service in the same step. Swipe gestures have a component of their own, and the
 * button kind sorts folders instead of setting a value.
 */
import { useState } from 'react'
import type { PreferenceDefinition } from '../../../services/preferences/settings-rows'
import { Button } from '../../../ui/kit/base/Button'
import { Field, FieldsetField } from '../../../ui/kit/form/Field'
import { FormGroup } from '../../../ui/kit/form/FormGroup'
import { Radio } from '../../../ui/kit/form/Radio'
import { RadioGroup } from '../../../ui/kit/form/RadioGroup'
import { SearchInput } from '../../../ui/kit/form/SearchInput'
import { MobileRadioGroup } from '../../../ui/mobile/menu/MobileRadioGroup'
import './AccountSection.css'
import { ArticleSwipeGesturesSettings } from './ArticleSwipeGesturesSettings'

/**
 * The name is also the key under which a change is saved. The value is unknown because its type
 * differs between preferences.
 */
interface SettingsPreferenceRowProps {
  initialValue: unknown
  preference: PreferenceDefinition & { name: string }
}

type Choices = { label: string; value: string | number }[]

/** The control for one preference, as its definition describes it. A choice is saved at once. */
export function SettingsPreferenceRow({ initialValue, preference }: SettingsPreferenceRowProps) {
  const { buttonLabel, description, kind, label, name, options } = preference
  const [value, setValue] = useState(initialValue)
  const change = (changed: unknown) => {
    setValue(changed)
    corvane.service('preferences').setPreference(name, changed)
  }
  return <FormGroup className="AccountSection">{draw()}</FormGroup>

  function draw() {
    const labels = { id: name, label, sub: description }
    // Checked before the kind, so the definition of this preference needs no kind that is known
    // here.
    if (name === 'swipeGestures.mobile') return <ArticleSwipeGesturesSettings />
    if (kind === 'kind.select') {
      // Options that aren't an array give a group without choices instead of an error while
      // drawing.
      const choices: Choices = Array.isArray(options) ? options : []
      const Group = name === 'entryFontFamily' ? RadioGroup : MobileRadioGroup
      return (
        <FieldsetField {...labels}>
          <Group name={name} selectedValue={value} onChange={change}>
            {choices.map((choice) => (
              <Radio key={choice.label} value={choice.value}>
                {choice.label}
              </Radio>
            ))}
          </Group>
        </FieldsetField>
      )
    }
    if (kind === 'kind.button') {
      return (
        <FieldsetField {...labels}>
          <Button className="AccountSection__button" label={buttonLabel} onClick={sortFolders} />
        </FieldsetField>
      )
    }
    if (kind === 'kind.text') {
      // A value that isn't a string shows as an empty field and stays stored until the user
      // changes the text.
      return (
        <Field {...labels}>
          <SearchInput value={typeof value === 'string' ? value : ''} onChange={change} />
        </Field>
      )
    }
    // Thrown while rendering, so it takes down more than this row, up to the nearest error
    // boundary. A new kind needs its branch here before a preference uses it.
    throw new Error(`Unknown kind ${kind} for ${name}`)
  }
}

/**
 * Both calls share one try: if sorting the personal folders throws, the team folders are left as
 * they are, and one message covers either failure.
 */
function sortFolders() {
  const folders = corvane.service('collections')
  try {
    folders.sortPersonalCollectionsAlphabetically()
    folders.sortTeamCollectionsAlphabetically()
  } catch (error) {
    console.error('[settings] folders could not be sorted', error)
    corvane.service('toast').showError('Failed to update preference: Reset Feed Sorting')
  }
}
