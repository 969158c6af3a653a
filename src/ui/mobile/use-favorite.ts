import { usePreference } from '../../core/base/service-hooks'

/** Whether a stream is among the user's favorites, and what changes that. */
export function useFavorite(streamId: string) {
  // Draws the view again when the list of favorites changes.
  usePreference('favoritesOrderingId')
  const preferences = corvane.service('preferences')
  const isFavorite = preferences.isFavorite(streamId)
  return {
    isFavorite,
    label: isFavorite ? 'Remove from Favorites' : 'Add to Favorites',
    toggleFavorite: () => preferences.toggleFavorite(streamId),
  }
}
