import { type ReactElement, type Ref, useId, useState } from 'react'
import { Icon, type IconProps } from '../../icons'
import { classNames } from '../base/class-names'
import { joinIds } from '../form/join-ids'
import { DropdownButton, type DropdownButtonProps } from './DropdownButton'
import { Listbox } from './Listbox'
import { ListboxItem } from './ListboxItem'
import { MenuGroupLabel } from './MenuGroupLabel'
import { MenuItemLabel } from './MenuItemLabel'
import styles from './Select.module.css'
import { getSelectEntries, type SelectItem } from './select-entries'
import { useSelectList } from './use-select-list'

type Glyph = IconProps['glyph']

interface SelectProps<Item extends SelectItem>
  extends Pick<
    DropdownButtonProps,
    | 'aria-describedby'
    | 'aria-label'
    | 'aria-labelledby'
    | 'className'
    | 'disabled'
    | 'fullWidth'
    | 'id'
    | 'onBlur'
    | 'onFocus'
    | 'popoverClassName'
    | 'popoverOffset'
    | 'size'
  > {
  ref?: Ref<HTMLDivElement>
  items: Item[]
  /** The label of the choice. */
  value?: string
  /** Hears nothing for the default row. */
  onItemSelect: (item?: Item) => void
  borderless?: boolean
  buttonClassName?: string
  /** Shows a button that leads back to the first item. */
  clearable?: boolean
  /** The name of a first row, which stands for no choice. */
  defaultLabel?: string
  /** The keys may leave no row highlighted. */
  deselectable?: boolean
  /** Stands on the button whatever is chosen. */
  dropdownLabel?: string
  getItemIcon?: (item: Item) => Glyph | undefined
  /** Stands on the button. */
  iconBefore?: ReactElement<Partial<IconProps>>
  /** Of every row that `getItemIcon` has none for. */
  iconComponent?: Glyph
  /** The field of an item that holds its label. */
  labelKey?: string
  menuClassName?: string
  /** Hears of every opening and closing by the button. */
  onButtonClick?: () => void
  /** Shows until there is a choice for the first time. */
  placeholder?: string
  popoverPlacement?: DropdownButtonProps['placement']
  /** Stands before the choice. */
  prefix?: string
  /** The button shows only the glyph of the choice. */
  showSelectedIcon?: boolean
}

/** One choice out of a list, shown on the button that opens it. */
export function Select<Item extends SelectItem>({
  ref,
  items,
  value,
  onItemSelect,
  'aria-label': ariaLabel,
  'aria-labelledby': labelledBy,
  borderless = false,
  buttonClassName,
  className,
  clearable = false,
  defaultLabel = '',
  deselectable = false,
  dropdownLabel,
  fullWidth = false,
  getItemIcon,
  iconBefore,
  iconComponent,
  id,
  labelKey = '',
  menuClassName,
  onButtonClick,
  placeholder = '',
  popoverPlacement,
  prefix,
  showSelectedIcon = false,
  size = 'medium',
  ...buttonProps
}: SelectProps<Item>) {
  const ownId = useId()
  const buttonId = id ?? ownId
  const entries = getSelectEntries(items, { defaultLabel, labelKey })
  const { isOpen, listProps, onButtonKeyDown, toggle } = useSelectList({
    entries,
    value,
    deselectable,
    onChoose: onItemSelect,
    onToggle: onButtonClick,
  })

  const [isUntouched, setIsUntouched] = useState(value === undefined)
  if (isUntouched && value !== undefined) setIsUntouched(false)
  const hint = isUntouched && placeholder
  const shownText = hint || value || defaultLabel

  const getGlyph = (item: Item | undefined) => (item === undefined ? undefined : getItemIcon?.(item))
  const chosen = entries.find(({ isDivider, label }) => !isDivider && label === value)
  const ChosenGlyph = showSelectedIcon ? getGlyph(chosen?.item) : undefined
  const text = prefix ? `${prefix} ${shownText}` : shownText
  const isFaint = !buttonProps.disabled && (hint || shownText === defaultLabel)

  return (
    <div ref={ref} className={classNames('ui__shortcutOverride', fullWidth && styles.fullWidth, className)}>
      <DropdownButton
        {...buttonProps}
        id={buttonId}
        // The choice is read aloud after the name.
        aria-label={ChosenGlyph ? chosen?.label : ariaLabel && `${ariaLabel} ${dropdownLabel ?? text}`}
        aria-labelledby={labelledBy && joinIds(labelledBy, buttonId)}
        className={classNames('ui__shortcutOverride', buttonClassName)}
        clearable={clearable && !hint && Boolean(value) && value !== entries[0]?.label}
        closeOnClick
        dropDownArrow
        ellipsis
        fullWidth={fullWidth}
        iconStart={ChosenGlyph ? <Icon glyph={ChosenGlyph} color="secondary" /> : iconBefore}
        importance={borderless ? 'tertiary' : 'secondary'}
        isOpen={isOpen}
        label={
          dropdownLabel ??
          (!ChosenGlyph && <span className={classNames(isFaint && styles.faint)}>{text}</span>)
        }
        labelColor="primary"
        labelWeight="regular"
        menu={
          <Listbox
            {...listProps}
            className={classNames('ui__shortcutOverride', menuClassName)}
            deselectable={deselectable}
            role="listbox"
          >
            {entries.map(({ isDefault, isDivider, item, ...entry }, position) =>
              isDivider ? (
                // biome-ignore lint/suspicious/noArrayIndexKey: labels may be the same
                <MenuGroupLabel key={position}>{entry.label}</MenuGroupLabel>
              ) : (
                <ListboxItem
                  // biome-ignore lint/suspicious/noArrayIndexKey: labels may be the same
                  key={position}
                  selected={entry.label === value}
                  small={size === 'small' || size === 'medium'}
                  onClick={() => onItemSelect(item)}
                >
                  <MenuItemLabel
                    {...entry}
                    visual={!isDefault && drawGlyph(getGlyph(item) ?? iconComponent)}
                  />
                </ListboxItem>
              ),
            )}
          </Listbox>
        }
        onClear={() => onItemSelect(entries[0]?.item)}
        onKeyDown={onButtonKeyDown}
        onOpenChange={toggle}
        placement={popoverPlacement}
        role="combobox"
        size={size}
      />
    </div>
  )
}

function drawGlyph(glyph: Glyph | undefined) {
  return glyph && <Icon glyph={glyph} color="tertiary" />
}
