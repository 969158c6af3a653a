/*
 * Draws a labelled group of radio buttons, one for each option. The choice is kept by the caller,
 * who passes it in as value and gets a new one through onChange.
 */
import { FieldsetField } from '../../../ui/kit/form/Field'
import { FormGroup } from '../../../ui/kit/form/FormGroup'
import { Radio } from '../../../ui/kit/form/Radio'
import { MobileRadioGroup } from '../../../ui/mobile/menu/MobileRadioGroup'
import './ChoiceField.css'

/**
 * Value ties the options, the selected value and onChange to one set of strings, so a caller's
 * typed setter fits without a cast.
 */
interface ChoiceFieldProps<Value extends string> {
  label: string
  name: string
  onChange: (value: Value) => void
  /**
   * Each value is also the React key of its radio button, so it must be unique in the list.
   */
  options: readonly { label: string; value: Value }[]
  value?: Value
}

export function ChoiceField<Value extends string>({
  label,
  name,
  onChange,
  options,
  value,
}: ChoiceFieldProps<Value>) {
  return (
    <FormGroup className="ChoiceField">
      <FieldsetField label={label}>
        <MobileRadioGroup name={name} selectedValue={value} onChange={onChange}>
          {options.map((option) => (
            <Radio key={option.value} value={option.value}>
              {option.label}
            </Radio>
          ))}
        </MobileRadioGroup>
      </FieldsetField>
    </FormGroup>
  )
}
