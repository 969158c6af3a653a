import { Link, type LinkProps } from '../../kit/base/Link'
import { linkToRoute, type RouteLinkProps } from './route-link'

/** A link within a text to another page of the app. */
export function RouterLink({
  onClick,
  params,
  search,
  to,
  ...props
}: RouteLinkProps & Omit<LinkProps, keyof RouteLinkProps>) {
  return <Link {...props} {...linkToRoute({ onClick, params, search, to })} />
}
