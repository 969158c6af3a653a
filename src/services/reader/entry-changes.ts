/**
 * Records which articles the user changes, and when the cloud has made the change. Answers that were requested earlier
 * don't contain it. Times are numbers that grow with each change.
 */
export class EntryChanges {
  private time = 0
  private changed = 0
  private refreshed = 0
  private filtered = 0
  private readonly ends = new Map<string, number>()
  private readonly underWay = new Set<string[]>()

  now(): number {
    return this.time
  }

  /** Has to wrap each request that changes articles. */
  async during<Answer>(entryIds: string[], request: () => Promise<Answer>): Promise<Answer> {
    this.underWay.add(entryIds)
    try {
      return await request()
    } finally {
      this.underWay.delete(entryIds)
      this.add(entryIds)
    }
  }

  areUnderWay(): boolean {
    return this.underWay.size > 0
  }

  isUnderWay(entryId: string): boolean {
    return [...this.underWay].some((ids) => ids.includes(entryId))
  }

  add(entryIds: string[]) {
    this.time += 1
    this.changed = this.time
    for (const id of entryIds) this.ends.set(id, this.time)
  }

  /** Call this when the cloud knows all changes. */
  refresh() {
    this.time += 1
    this.refreshed = this.time
  }

  /** Call this when the mute filters have changed. */
  changeFilters() {
    this.time += 1
    this.filtered = this.time
  }

  /** Whether the user has changed any article since that time. A refresh does not count. */
  haveHappenedSince(time: number): boolean {
    return this.changed > time
  }

  /** Whether an answer that was requested at that time may still have articles in streams that now mute them. */
  areFiltersNewerThan(time: number): boolean {
    return this.filtered > time
  }

  /** Whether an answer that was requested at that time is too old for this article. */
  isNewerThan(time: number, entryId: string): boolean {
    return time < this.refreshed || this.hasChangedSince(time, entryId)
  }

  /** Whether the cloud may know more about the article than the app, because of other devices. */
  isSettled(entryId: string): boolean {
    return this.refreshed > 0 && !this.hasChangedSince(this.refreshed, entryId)
  }

  private hasChangedSince(time: number, entryId: string): boolean {
    return (this.ends.get(entryId) ?? 0) > time || this.isUnderWay(entryId)
  }
}
