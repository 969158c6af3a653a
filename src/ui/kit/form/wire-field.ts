import type { AriaAttributes, ReactNode } from 'react'
import type { LabelProps, LabelSize, SubLabelProps } from './Label'

interface FieldWiring {
  /** Of the label. */
  id: string
  controlId: string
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

export interface ControlProps extends AriaAttributes {
  id?: string
}

/** Ties a label and the line below it to a control: they carry the ids, and the control points to them. */
export function wireField({
  id,
  controlId,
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
  // A tap on the label goes to the control.
  const naming = fieldset
    ? ({ id, tagName: 'legend' } as const)
    : ({ id, tagName: 'label', htmlFor: controlId } as const)
  // An undefined prop would override the one that a label given as an element has itself.
  const labelProps: LabelProps = {
    ...naming,
    ...(size && { size }),
    ...(optional !== undefined && { optional }),
    ...(required !== undefined && { required }),
  }
  const subProps: SubLabelProps = { ...(label ? { id: subId } : naming), ...(subSize && { size: subSize }) }
  const inputProps: ControlProps = {
    ...(label && sub && { 'aria-describedby': subId }),
    ...(!fieldset && { id: controlId, 'aria-labelledby': id }),
    ...(valueText && { 'aria-valuetext': valueText }),
  }
  return { labelProps, subProps, inputProps }
}
