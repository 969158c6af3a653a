/** Anything with a label; one with `dividerLabel` or `showDivider` stands between the choices. */
export type SelectItem = string | number | object

export interface SelectEntry<Item> {
  label: string
  subLabel?: string
  /** Nothing for the entry that stands for no choice. */
  item?: Item
  isDivider?: boolean
  isDefault?: boolean
}

interface Options {
  /** The field of a record that holds its label. */
  labelKey: string
  defaultLabel: string
}

export function getSelectEntries<Item extends SelectItem>(
  items: Item[],
  { defaultLabel, labelKey }: Options,
): SelectEntry<Item>[] {
  const entries = items.map((item): SelectEntry<Item> => {
    if (typeof item !== 'object') return { label: String(item), item }
    const record = item as Partial<Record<string, unknown>>
    if (record.dividerLabel || record.showDivider) {
      return { label: toText(record.dividerLabel), item, isDivider: true }
    }
    return {
      label: toText(record[labelKey || 'label']) || toText(record.value),
      subLabel: toText(record.subLabel),
      item,
    }
  })
  return defaultLabel ? [{ label: defaultLabel, isDefault: true }, ...entries] : entries
}

const toText = (value: unknown) => String(value ?? '')
