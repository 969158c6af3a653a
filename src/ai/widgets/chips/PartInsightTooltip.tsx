/*
 * Draws the card that explains a part, with badges, text and up to two links. It decides from
 * `entity` and `url` which links make sense; `title`, `listItems` and the tooltip's own props go
 * to `ListCard` as they are.
 */
import type { LayerPart } from '../../../model/ai/layer'
import { mitreAnyId } from '../../../model/ai/nlp-id'
import { LinkButton } from '../../../ui/kit/base/LinkButton'
import { Badge } from '../../../ui/kit/display/Badge'
import { ListCard } from '../../../ui/kit/display/ListCard'
import { type TooltipProps, useTooltipControl } from '../../../ui/kit/overlay/Tooltip'

export interface PartInsight extends Pick<TooltipProps, 'width'> {
  /**
   * Each text is also the React key of its badge, so the texts should differ.
   */
  badges?: string[]
  /**
   * Its `id` and `type` decide about the links, and `label` names the first one for screen
   * readers.
   */
  entity?: Pick<LayerPart, 'id' | 'knowledgeBaseUrl' | 'label' | 'type'>
  listItems?: string[]
  title: string
  /** A page with more details. */
  url?: string
}

interface PartInsightTooltipProps
  extends PartInsight,
    Pick<TooltipProps, 'children' | 'disabled' | 'placement'> {}

/** What the AI looks for, and where to read more about it. */
export function PartInsightTooltip({
  badges = [],
  entity = {},
  url,
  width = 'large-width',
  ...props
}: PartInsightTooltipProps) {
  const { hideTooltip } = useTooltipControl()
  const { id, knowledgeBaseUrl, label, type } = entity
  // Cyberattack targets get no "Learn more", even when a `url` is given.
  const hasPage = url && !id?.startsWith('nlp/f/entity/cyber-attack-target:')
  // The id that stands for any technique has no link to the knowledge base, as there is no single
  // technique to open.
  const isTechnique = knowledgeBaseUrl && type === 'mitreAttack' && id !== mitreAnyId
  // Both links open a new window, so this page stays as it is and the tooltip has to be hidden by
  // hand on click.
  const link = { importance: 'secondary', newWindow: true, onClick: hideTooltip, size: 'small' } as const
  return (
    <ListCard
      {...props}
      width={width}
      badges={badges.length > 0 && badges.map((badge) => <Badge key={badge}>{badge}</Badge>)}
      buttons={
        (hasPage || isTechnique) && (
          <>
            {hasPage && (
              <LinkButton {...link} aria-label={`Learn more about ${label}`} color="accent" href={url}>
                Learn more
              </LinkButton>
            )}
            {isTechnique && (
              <LinkButton {...link} href={knowledgeBaseUrl}>
                Open in Mitre Att&ck
              </LinkButton>
            )}
          </>
        )
      }
    />
  )
}
