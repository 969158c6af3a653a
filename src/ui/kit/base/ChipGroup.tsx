/*
 * Lays chips out in a `Flex` that wraps, with tighter gaps when condensed.
 */
import type { CSSProperties } from 'react'
import { Flex, type FlexProps } from './Flex'

interface ChipGroupProps extends FlexProps {
  direction?: 'row' | 'column'
  condensed?: boolean
}

/**
 * `wrap`, `align` and `gap` are defaults the caller can override; `direction` comes after the
 * spread because the alignment depends on it.
 */
export function ChipGroup({ direction = 'row', condensed = false, ...props }: ChipGroupProps) {
  return (
    <Flex
      wrap
      align={direction === 'row' ? 'center' : 'start'}
      gap={condensed ? 'xs' : 's'}
      {...props}
      // Chips stand too close for invisible touch areas: they would overlap.
      style={condensed ? ({ '--touch': '100%', ...props.style } as CSSProperties) : props.style}
      direction={direction}
    />
  )
}
