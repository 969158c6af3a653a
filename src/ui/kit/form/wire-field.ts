import type { AriaAttributes, ReactNode } from 'react'
import type { LabelProps, LabelSize, SubLabelProps } from './Label'

interface FieldWiring {
  id: string
  label?: ReactNode
  sub?: ReactNode
  /** A group of controls is named by a legend. */
  fieldset?: boolean
  optional?: boolean
  required?: boolean
  size?: LabelSize
  subSize?: LabelSize
  /** What is read aloud in place of a slider's number. */
  valueText?: string
}

/** Ties a label and the line below it to a control: they carry the ids, and the control points to them. */
export function wireField({
  id,
  label,
  sub,
  fieldset = false,
  optional,
  required,
  size,
  subSize = size,
  valueText,
}: FieldWiring) {
  if (!id) throw new Error('The `id` is required')
  if (!label && !sub) throw new Error('Either `label` or `sub` is required.')

  const subId = `${id}-sub`
  const labelProps: LabelProps = { id, size, optional, required, tagName: fieldset ? 'legend' : 'label' }
  const subProps: SubLabelProps = label
    ? { id: subId, size: subSize }
    : { id, size: subSize, tagName: fieldset ? 'legend' : 'label' }
  const inputProps: AriaAttributes = {
    ...(label && sub && { 'aria-describedby': subId }),
    ...(!fieldset && { 'aria-labelledby': id }),
    ...(valueText && { 'aria-valuetext': valueText }),
  }
  return { labelProps, subProps, inputProps }
}
