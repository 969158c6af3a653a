/** The preferences that keep the order of the sections. */
export type Ordering =
  | 'categoriesOrderingId'
  | 'personalTagsOrderingId'
  | 'prioritiesOrderingId'
  | 'teamCategoriesOrderingId'
  | 'teamTagsOrderingId'

/** A section without an order of the user's own is alphabetical. */
export function resetOrder(ordering: Ordering) {
  try {
    corvane.service('preferences').setPreference(ordering, '[]')
  } catch (error) {
    console.error('[leftnav] an order could not be reset', error)
    corvane.service('toast').showError('Failed to update preference: Reset Feed Sorting')
  }
}
