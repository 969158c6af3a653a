import type { ComponentProps } from 'react'
import { webRouter } from '../../../../services/queries/web-router'
import { Button } from '../../../../ui/kit/base/Button'
import { Badge } from '../../../../ui/kit/display/Badge'
import { ListCard } from '../../../../ui/kit/display/ListCard'
import { useTooltipControl } from '../../../../ui/kit/overlay/Tooltip'
import { openSheet } from '../../open-sheet'

interface OrgProfileCardProps extends Pick<ComponentProps<typeof ListCard>, 'children' | 'description'> {
  id: string | undefined
  /** The entry is a text and not a list. */
  isTextItem: boolean
  /** Closes more than the card, such as the menu that shows it. */
  onClose?: () => void
}

/** Explains an entry of the team's profile. */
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
          // Keeps the focus in the text: the menu that shows the card would close without it.
          onMouseDown={(event) => event.preventDefault()}
        />
      }
    >
      {children}
    </ListCard>
  )
}
