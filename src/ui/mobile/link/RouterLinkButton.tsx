import type { ComponentProps } from 'react'
import { LinkButton } from '../../kit/base/LinkButton'
import { linkToRoute, type RouteLinkProps } from './route-link'

export type RouterLinkButtonProps = RouteLinkProps &
  Omit<ComponentProps<typeof LinkButton>, keyof RouteLinkProps>

/** A button that leads to another page of the app. */
export function RouterLinkButton({ onClick, params, search, to, ...props }: RouterLinkButtonProps) {
  return <LinkButton {...props} {...linkToRoute({ onClick, params, search, to })} />
}
