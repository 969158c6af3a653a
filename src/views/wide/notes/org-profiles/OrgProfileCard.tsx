import type { ComponentProps } from 'react'
import { webRouter } from '../../../../services/queries/web-router'
import { Button } from '../../../../ui/kit/base/Button'
import { Badge } from '../../../../ui/kit/display/Badge'
import { ListCard } from '../../../../ui/kit/display/ListCard'
import { useTooltipControl } from '../../../../ui/kit/overlay/Tooltip'
import { openSheet } from '../../open-sheet'

interface OrgProfileCardProps extends Pick<ComponentProps<typeof ListCard>, 'children' | 'description'> {
  id: string | undefined
  /** Written context, no list. */
  isTextItem: boolean
  /** In place of the card alone. */
  onClose?: () => void
}

/** Tells what the team means by a name. */
export function OrgProfileCard({ children, description, id, isTextItem, onClose }: OrgProfileCardProps) {
  const { hideTooltip } = useTooltipControl()

  function view() {
    if (isTextItem) webRouter.navigate({ to: '/orgProfile' })
    else openSheet('customTopic', { id })
    if (onClose) onClose()
    else hideTooltip()
  }

  return (
    <ListCard
      placement="left"
      badges={<Badge>Org Profile</Badge>}
      title={`Reuse this ${isTextItem ? 'item' : 'list'} defined in your Org Profile for extra context`}
      description={description}
      buttons={
        <Button
          color="accent"
          importance="secondary"
          size="small"
          label={isTextItem ? 'View Item' : 'View List'}
          onClick={view}
          // The menu around is open only while its text has the focus.
          onMouseDown={(event) => event.preventDefault()}
        />
      }
    >
      {children}
    </ListCard>
  )
}
