import type { LucideIcon } from 'lucide-react'
import type { LayerPart } from '../../model/ai/layer'
import { type LayerKind, type LayerKindName, layerKindCatalog } from '../../model/ai/layer-kinds'
import type { TooltipDetails } from '../../model/ai/layer-tooltips'
import { vulnerabilityIdPrefix } from '../../model/ai/nlp-id'
import { partGlyphs } from '../../ui/icons/part-glyphs'

/** Something by which threats can be filtered, as it is offered to whoever makes a rule. */
export interface FilterKind extends Omit<LayerKind, 'icon' | 'tooltipDetails'> {
  /** What it sets in the filter. Several kinds may set the same. */
  field: string
  glyph: LucideIcon
  /** How the ids of its values begin. */
  filterIds?: string[]
  hideBadge?: boolean
  /** Of the field in which its values are searched. */
  placeholder?: string
  /** How a dashboard calls and draws it among what has happened to a vulnerability. */
  timelineEventGlyph?: LucideIcon
  timelineEventTitle?: string
  /** Its address is that of a page that tells more. */
  tooltipDetails?: TooltipDetails & { url?: string }
  warning?: string
}

type FilterKindDraft = Omit<FilterKind, 'field'> & Partial<Pick<FilterKind, 'field'>>

/** A kind without a `field` sets the field of its own name. */
export function createCatalog<Name extends string>(
  kinds: Record<Name, FilterKindDraft>,
): Readonly<Record<Name, FilterKind>> {
  const rows = Object.entries<FilterKindDraft>(kinds)
  return Object.fromEntries(rows.map(([field, kind]) => [field, { field, ...kind }])) as Record<
    Name,
    FilterKind
  >
}

/** The properties of a kind of layer, for a filter that overrides some of them. */
export function takeLayerKind(name: LayerKindName): FilterKindDraft {
  const { icon, ...kind } = layerKindCatalog[name]
  return { ...kind, glyph: partGlyphs[icon] }
}

/** A filter that is only on or off. It has the part as its value when it is on. */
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

/** Those by which both cyberattacks and vulnerabilities can be filtered. */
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
