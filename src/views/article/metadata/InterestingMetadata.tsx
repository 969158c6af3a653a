/*
 * Draws the pieces of a metadata line: chips with an optional glyph and label, a wrapper that
 * groups them, and the separator beside such a group. Whether a chip can be tapped follows from
 * onClick alone: with it the content sits in a ButtonLink, without it in a plain span. The wrapper
 * draws its separator itself, so the two appear and vanish together.
 */
import type { LucideIcon } from 'lucide-react'
import { type AriaAttributes, type MouseEvent, memo, type ReactNode, type Ref } from 'react'
import type { EntryLayout } from '../../../model/preferences/entry-layouts'
import { Icon, type IconColor } from '../../../ui/icons'
import { ButtonLink } from '../../../ui/kit/base/ButtonLink'
import { classNames } from '../../../ui/kit/base/class-names'
import './InterestingMetadata.css'

/** All other attributes go to its element, so that it can be the anchor of a popover or a tooltip. */
interface InterestingMetadataProps extends AriaAttributes {
  className?: string
  /**
   * Falls back to the importance, so both values of that must be icon colours too.
   */
  iconColor?: IconColor
  iconComponent?: LucideIcon
  /** What the glyph means, for who reads by ear. */
  iconTitle?: string
  importance?: 'primary' | 'secondary'
  /** What is saved has a filled glyph. */
  isIconFilled?: boolean
  label?: string
  onClick?: (event: Pick<MouseEvent, 'stopPropagation'>) => void
  /**
   * Ends up on the link if there is an onClick, else on the outer span.
   */
  ref?: Ref<HTMLElement>
}

/** Why an article is of interest, in a word. */
export const InterestingMetadata = memo(function InterestingMetadata({
  className,
  iconColor,
  iconComponent,
  iconTitle,
  importance = 'primary',
  isIconFilled = false,
  label,
  onClick,
  ref,
  ...attributes
}: InterestingMetadataProps) {
  const content = (
    <>
      {iconComponent && (
        <Icon
          glyph={iconComponent}
          className="InterestingMetadata__icon"
          color={iconColor ?? importance}
          fill={isIconFilled ? 'currentColor' : 'none'}
          {...(iconTitle && { role: 'img', 'aria-label': iconTitle })}
        />
      )}
      {label}
    </>
  )
  // The remaining attributes and the ref go to one element, never to both: an aria attribute isn't
  // told twice, and a popover is anchored at what is tapped.
  return (
    <span
      {...(!onClick && { ...attributes, ref })}
      className={classNames(
        'InterestingMetadata',
        importance === 'secondary' && 'InterestingMetadata--secondary',
        className,
      )}
    >
      {onClick ? (
        <ButtonLink
          {...attributes}
          ref={ref}
          color={importance === 'primary' ? 'primary' : 'inherit'}
          underline="hover"
          onClick={onClick}
        >
          <span>{content}</span>
        </ButtonLink>
      ) : (
        content
      )}
    </span>
  )
})

interface InterestingMetadataWrapperProps {
  children?: ReactNode
  className?: string
  layout?: EntryLayout
  separatorSide?: 'none' | 'left' | 'right'
}

/** Sets one side of a metadata line apart. */
export function InterestingMetadataWrapper({
  children,
  className,
  layout = 'magazine',
  separatorSide = 'none',
}: InterestingMetadataWrapperProps) {
  // An element counts as children even if it renders nothing, and so does an empty array. A caller
  // that wants no separator has to pass null, as drawChip returns for a chip without a label.
  if (!children) return null
  return (
    <>
      {separatorSide === 'left' && <EntryMetadataSeparator />}
      <span
        className={classNames(
          'InterestingMetadataWrapper',
          `InterestingMetadataWrapper--${layout}`,
          `InterestingMetadataWrapper--separator-${separatorSide}`,
          className,
        )}
      >
        {children}
      </span>
      {separatorSide === 'right' && <EntryMetadataSeparator />}
    </>
  )
}

export function EntryMetadataSeparator() {
  return <span className="EntryMetadataSeparator"> </span>
}
