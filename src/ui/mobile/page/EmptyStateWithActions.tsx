import { isValidElement, type ReactElement, type ReactNode } from 'react'
import { useMobileTheme } from '../../../core/device/use-mobile-theme'
import { Button, type ButtonProps } from '../../kit/base/Button'
import { LinkButton } from '../../kit/base/LinkButton'
import { EmptyState, type EmptyStateProps } from '../../kit/display/EmptyState'
import { RouterLinkButton } from '../link/RouterLinkButton'
import type { RouteLinkProps } from '../link/route-link'
import { usePreferencesModal } from './use-preferences-modal'

/** A button; with an address or a route it leads there. */
interface EmptyStateAction
  extends Omit<ButtonProps, 'label' | 'type'>,
    Partial<Pick<RouteLinkProps, 'params' | 'search' | 'to'>> {
  label: string
  /** The section of the settings that it is about: it opens them instead of calling `onClick`. */
  preferencesSection?: string
}

interface EmptyStateWithActionsProps extends Omit<EmptyStateProps, 'actions'> {
  actions?: (EmptyStateAction | ReactElement)[]
  /** By night these take the place of the other two. */
  animationDark?: ReactNode
  illustrationDark?: string
}

/** What a page shows when it has nothing to show, and what can be done about it. */
export function EmptyStateWithActions({
  actions = [],
  animation,
  animationDark,
  illustration,
  illustrationDark,
  ...props
}: EmptyStateWithActionsProps) {
  const isNight = useMobileTheme() === 'black'
  return (
    <EmptyState
      {...props}
      actions={actions.map((action) =>
        isValidElement(action) ? action : <Action key={action.label} {...action} />,
      )}
      animation={isNight ? animationDark : animation}
      illustration={isNight ? illustrationDark : illustration}
    />
  )
}

function Action({ params, preferencesSection, search, to, ...button }: EmptyStateAction) {
  const preferencesModal = usePreferencesModal()
  const look = { ...button, size: 'medium' } as const
  if (button.href) return <LinkButton {...look} />
  if (to) return <RouterLinkButton {...look} params={params} search={search} to={to} onClick={undefined} />
  const openSettings = preferencesSection && (() => preferencesModal.open(preferencesSection))
  return <Button {...look} onClick={openSettings || button.onClick} />
}
