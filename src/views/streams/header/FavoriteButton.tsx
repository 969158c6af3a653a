/*
 * Shows a heart that is filled while the stream is a favorite, and toggles that on a click. State
 * and label come from `useFavorite`. Without a user id, a click asks for a signup and toggles
 * nothing.
 */
import { askSignup } from '../../../auth/ask-signup'
import { Heart, Icon } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { useFavorite } from '../../../ui/mobile/use-favorite'

export function FavoriteButton({ streamId }: { streamId: string }) {
  const { isFavorite, label, toggleFavorite } = useFavorite(streamId)
  return (
    <Button
      importance="tertiary"
      className="MobileHeader__button-icon-only"
      title={label}
      iconStart={
        <Icon
          glyph={Heart}
          color={isFavorite ? 'accent' : 'secondary'}
          fill={isFavorite ? 'currentColor' : 'none'}
        />
      }
      onClick={() => (corvane.getUserId() ? toggleFavorite() : askSignup())}
    />
  )
}
