import type { LucideIcon } from 'lucide-react'
import type { LayerPart } from '../../model/ai/layer'
import { type LayerKind, type LayerKindName, layerKindCatalog } from '../../model/ai/layer-kinds'
import type { TooltipDetails } from '../../model/ai/layer-tooltips'
import { vulnerabilityIdPrefix } from '../../model/ai/nlp-id'
import { partGlyphs } from '../../ui/icons/part-glyphs'

/** A kind of filter for threats, as it is offered to the user who makes a rule. */
export interface FilterKind extends Omit<LayerKind, 'icon' | 'tooltipDetails'> {
  /** The field of the filter that it sets. Several kinds may set the same field. */
  field: string
  glyph: LucideIcon
  /** The prefixes of its values' ids. */
  filterIds?: string[]
  hideBadge?: boolean
  /** Placeholder of the field in which the user searches its values. */
  placeholder?: string
  /** The glyph and title of its event in the timeline of a vulnerability. */
  timelineEventGlyph?: LucideIcon
  timelineEventTitle?: string
  /** `url` leads to a page with more details. */
  tooltipDetails?: TooltipDetails & { url?: string }
  warning?: string
}

type FilterKindDraft = Omit<FilterKind, 'field'> & Partial<Pick<FilterKind, 'field'>>

/** A kind without a `field` sets the field that has its own name. */
export function createCatalog<Name extends string>(
  kinds: Record<Name, FilterKindDraft>,
): Readonly<Record<Name, FilterKind>> {
  const rows = Object.entries<FilterKindDraft>(kinds)
  return Object.fromEntries(rows.map(([field, kind]) => [field, { field, ...kind }])) as Record<
    Name,
    FilterKind
  >
}

/** The properties of a kind of layer, as the base of a filter that overrides some of them. */
export function takeLayerKind(name: LayerKindName): FilterKindDraft {
  const { icon, ...kind } = layerKindCatalog[name]
  return { ...kind, glyph: partGlyphs[icon] }
}

/** A filter that is either on or off. While it is on, its value is `part`. */
export function flag(
  part: LayerPart & { label: string },
  glyph: LucideIcon,
  header?: string,
): FilterKindDraft {
  return {
    title: part.label,
    tooltipDetails: header ? { header } : undefined,
    glyph,
    hideBadge: true,
    defaultParts: [part],
  }
}

/** Filters that cyberattacks and vulnerabilities have in common. */
export const sharedKinds = {
  cve: {
    title: 'CVE ID',
    placeholder: 'Search CVEs',
    tooltipDetails: { header: 'Filter on specific CVE IDs or a custom list containing multiple CVEs' },
    glyph: partGlyphs.security,
    filterIds: [vulnerabilityIdPrefix],
    filterTypes: ['vulnerability'],
    searchHint: 'vulnerability',
  },
  malwareFamily: {
    ...takeLayerKind('malwareFamily'),
    placeholder: 'Search malware families',
    tooltipDetails: {
      header: 'Filter on specific malware families or a custom list of malware families',
    },
    filterTypes: ['malwareFamily'],
  },
  threatActor: {
    ...takeLayerKind('threatActor'),
    placeholder: 'Search threat actors',
    tooltipDetails: { header: 'Filter on specific threat actors or a custom list of threat actors' },
    filterTypes: ['threatActor'],
  },
} satisfies Record<string, FilterKindDraft>
