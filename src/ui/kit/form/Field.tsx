import { type AriaAttributes, cloneElement, type ReactElement, useId } from 'react'
import { Flex, type FlexProps } from '../base/Flex'
import { Text } from '../base/Text'
import { VisuallyHidden } from '../base/VisuallyHidden'
import styles from './Field.module.css'
import { Fieldset } from './Fieldset'
import { Label, type LabelProps, type LabelSize, SubLabel, type SubLabelProps } from './Label'
import { wireField } from './wire-field'

interface Labels {
  /** A text, or an element that takes the props of `Label`. */
  label?: string | ReactElement<LabelProps>
  /** A text, or an element that takes the props of `SubLabel`. */
  sub?: string | ReactElement<SubLabelProps>
}

interface CommonProps extends Labels {
  /** The one control that the labels belong to. */
  children: ReactElement<AriaAttributes>
  /** Goes to the label, which names the control. */
  id?: string
  size?: LabelSize
}

interface FieldsetFieldProps extends CommonProps {
  className?: string
  /** The labels are read aloud only. */
  hideLabels?: boolean
  optional?: boolean
  required?: boolean
}

interface FieldProps extends FieldsetFieldProps {
  /** Shown beside the label. */
  value?: string
  /** The control is a slider: the value is read aloud in place of its number. */
  forInputRange?: boolean
}

export function Field({
  children: control,
  className,
  hideLabels,
  value,
  forInputRange = false,
  ...wiring
}: FieldProps) {
  const ownId = useId()
  const { inputProps, ...lineProps } = wireField({
    ...wiring,
    id: wiring.id ?? ownId,
    valueText: forInputRange ? value : undefined,
  })
  const lines = <LabelLines label={wiring.label} sub={wiring.sub} hideLabels={hideLabels} {...lineProps} />
  return (
    <div className={className}>
      {value ? (
        <Flex align="start" justify="space-between" gap="s">
          <div>{lines}</div>
          <Text tagName="span" size="04" color="tertiary">
            {value}
          </Text>
        </Flex>
      ) : (
        lines
      )}
      {cloneElement(control, inputProps)}
    </div>
  )
}

interface InlineFieldProps extends CommonProps, Pick<FlexProps, 'align' | 'gap'> {}

/** The label and its control in one row. */
export function InlineField({ children: control, align, gap = 's', ...wiring }: InlineFieldProps) {
  const ownId = useId()
  const { labelProps, subProps, inputProps } = wireField({ ...wiring, id: wiring.id ?? ownId })
  const hasBoth = Boolean(wiring.label && wiring.sub)
  return (
    <Flex justify="space-between" align={align ?? (hasBoth ? 'start' : 'center')} gap={gap}>
      <div className={styles.inlineLabels}>
        <LabelLines
          label={wiring.label}
          labelProps={labelProps}
          sub={wiring.sub}
          subProps={{ ...subProps, size: 'small' }}
        />
      </div>
      {cloneElement(control, inputProps)}
    </Flex>
  )
}

/** A group of controls under one name, such as radios. */
export function FieldsetField({ children: control, className, hideLabels, ...wiring }: FieldsetFieldProps) {
  const ownId = useId()
  const id = wiring.id ?? ownId
  const { inputProps, ...lineProps } = wireField({ ...wiring, id, fieldset: true })
  return (
    // A hidden legend does not name its group by itself.
    <Fieldset className={className} aria-labelledby={id}>
      <LabelLines label={wiring.label} sub={wiring.sub} hideLabels={hideLabels} {...lineProps} />
      {cloneElement(control, inputProps)}
    </Fieldset>
  )
}

interface LabelLinesProps extends Labels {
  labelProps: LabelProps
  subProps: SubLabelProps
  hideLabels?: boolean
}

function LabelLines({ label, labelProps, sub, subProps, hideLabels = false }: LabelLinesProps) {
  const labelLine =
    label && cloneElement(typeof label === 'string' ? <Label>{label}</Label> : label, labelProps)
  const subLine = sub && cloneElement(typeof sub === 'string' ? <SubLabel>{sub}</SubLabel> : sub, subProps)
  if (!hideLabels)
    return (
      <>
        {labelLine}
        {subLine}
      </>
    )
  return (
    <>
      {labelLine && <VisuallyHidden excludeFromLayout>{labelLine}</VisuallyHidden>}
      {subLine && <VisuallyHidden excludeFromLayout>{subLine}</VisuallyHidden>}
    </>
  )
}
