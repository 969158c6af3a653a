/** How far the cloud is with learning what a priority means. */
export type TrainingStatus = 'error' | 'success' | 'updating'

/** What became of each priority of a save. A duplicate is an identical one that was there before. */
export type ChangeStatus = 'created' | 'updated' | 'duplicate' | 'deleted'
