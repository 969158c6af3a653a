import { cloneElement, type ReactElement, useId } from 'react'
import { Flex, type FlexProps } from '../base/Flex'
import { Text } from '../base/Text'
import { VisuallyHidden } from '../base/VisuallyHidden'
import styles from './Field.module.css'
import { Fieldset } from './Fieldset'
import { Label, type LabelProps, type LabelSize, SubLabel, type SubLabelProps } from './Label'
import { type ControlProps, wireField } from './wire-field'

interface LabelOptions {
  /** Goes to the label, which names the control. */
  id?: string
  /** A text, or an element that takes the props of `Label`. */
  label?: string | ReactElement<LabelProps>
  /** A text, or an element that takes the props of `SubLabel`. */
  sub?: string | ReactElement<SubLabelProps>
  size?: LabelSize
  optional?: boolean
  required?: boolean
  /** The labels are read aloud only. */
  hideLabels?: boolean
}

interface FieldsetFieldProps extends LabelOptions {
  /** The one control that the labels belong to. */
  children: ReactElement<ControlProps>
  className?: string
}

interface FieldProps extends FieldsetFieldProps {
  /** Shown beside the label. */
  value?: string
  /** The control is a slider: the value is read aloud in place of its number. */
  forInputRange?: boolean
}

export function Field({ children, className, value, forInputRange = false, ...options }: FieldProps) {
  const { labels, control } = useLabels(children, {
    ...options,
    valueText: forInputRange ? value : undefined,
  })
  return (
    <div className={className}>
      {value ? (
        <Flex align="start" justify="space-between" gap="s">
          <div>{labels}</div>
          <Text tagName="span" size="04" color="tertiary">
            {value}
          </Text>
        </Flex>
      ) : (
        labels
      )}
      {control}
    </div>
  )
}

interface InlineFieldProps
  extends Pick<LabelOptions, 'id' | 'label' | 'size' | 'sub'>,
    Pick<FieldProps, 'children'>,
    Pick<FlexProps, 'align' | 'gap'> {}

/** The label and its control in one row. */
export function InlineField({ children, align, gap = 's', ...options }: InlineFieldProps) {
  const { labels, control } = useLabels(children, { ...options, subSize: 'small' })
  const hasBoth = Boolean(options.label && options.sub)
  return (
    <Flex justify="space-between" align={align ?? (hasBoth ? 'start' : 'center')} gap={gap}>
      <div className={styles.inlineLabels}>{labels}</div>
      {control}
    </Flex>
  )
}

/** A group of controls under one name, such as radios. */
export function FieldsetField({ children, className, ...options }: FieldsetFieldProps) {
  const { id, labels, control } = useLabels(children, { ...options, fieldset: true })
  return (
    // A hidden legend does not name its group by itself.
    <Fieldset className={className} aria-labelledby={id}>
      {labels}
      {control}
    </Fieldset>
  )
}

interface Wiring extends LabelOptions {
  subSize?: LabelSize
  fieldset?: boolean
  valueText?: string
}

function useLabels(control: ReactElement<ControlProps>, { hideLabels = false, ...options }: Wiring) {
  const { label, sub } = options
  const ownId = useId()
  const id = options.id ?? ownId
  const controlId = control.props.id ?? `${id}-control`
  const { labelProps, subProps, inputProps } = wireField({ ...options, id, controlId })

  const labelLine =
    label && cloneElement(typeof label === 'string' ? <Label>{label}</Label> : label, labelProps)
  const subLine = sub && cloneElement(typeof sub === 'string' ? <SubLabel>{sub}</SubLabel> : sub, subProps)
  const labels = (
    <>
      {labelLine && hideLabels ? <VisuallyHidden excludeFromLayout>{labelLine}</VisuallyHidden> : labelLine}
      {subLine && hideLabels ? <VisuallyHidden excludeFromLayout>{subLine}</VisuallyHidden> : subLine}
    </>
  )
  return { id, labels, control: cloneElement(control, inputProps) }
}
