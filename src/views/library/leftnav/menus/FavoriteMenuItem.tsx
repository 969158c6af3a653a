import { Heart, Icon } from '../../../../ui/icons'
import { MobileMenuItem } from '../../../../ui/mobile/menu/MobileMenuItem'
import { useFavorite } from '../../../../ui/mobile/use-favorite'

/** Adds a stream to the favorites or takes it out; the menu stays. */
export function FavoriteMenuItem({ streamId }: { streamId: string }) {
  const { isFavorite, label, toggleFavorite } = useFavorite(streamId)
  return (
    <MobileMenuItem onClick={toggleFavorite}>
      <Icon
        glyph={Heart}
        color={isFavorite ? 'accent' : 'secondary'}
        fill={isFavorite ? 'currentColor' : 'none'}
      />
      {label}
    </MobileMenuItem>
  )
}
