/*
 * Shows a value beside a button that has it copied through onCopyClick. The component never
 * touches the clipboard itself: it waits for the caller's answer and changes the button's label on
 * success.
 */
import { Fragment, useState } from 'react'
import { Button } from '../base/Button'
import { classNames } from '../base/class-names'
import { Flex } from '../base/Flex'
import { Text } from '../base/Text'
import styles from './CopyField.module.css'

const TextSizes = { small: '03', medium: '02', large: '01' } as const

interface CopyFieldProps {
  className?: string
  fixedWidth?: boolean
  /** Does the copying, and says whether it worked. */
  onCopyClick: () => Promise<boolean>
  size?: 'small' | 'medium' | 'large'
  value: string
  valueName?: string
}

export function CopyField({
  className,
  fixedWidth = false,
  onCopyClick,
  size = 'medium',
  value,
  valueName = 'Email',
}: CopyFieldProps) {
  // Holds the copied value, not a flag, so a new value brings back the "Copy" label without any
  // reset.
  const [copiedValue, setCopiedValue] = useState<string>()

  async function copy() {
    // The value is the one from the render that was clicked: if the prop changes during the wait,
    // the new value is not marked as copied.
    if (await onCopyClick()) setCopiedValue(value)
  }

  return (
    <Flex justify="space-between" gap="s" className={classNames(fixedWidth && styles.fixedWidth, className)}>
      <Text color="primary" size={TextSizes[size]} className={styles.value}>
        {/* An address that is too long for its line breaks before its domain, not within. */}
        {value.split(/(?=@)/).map((part) => (
          <Fragment key={part}>
            <wbr />
            {part}
          </Fragment>
        ))}
      </Text>
      <Button importance="tertiary" color="accent" size={size} className={styles.copy} onClick={copy}>
        {value === copiedValue ? 'Copied' : `Copy ${valueName}`}
      </Button>
    </Flex>
  )
}
