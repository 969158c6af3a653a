/**
 * What the user does with articles, and when the cloud has done it. An answer that was asked for earlier doesn't know
 * of it.
 */
export class EntryChanges {
  private time = 0
  private refreshed = 0
  private readonly ends = new Map<string, number>()
  private readonly underWay = new Set<string[]>()

  /** Moves on with every change. */
  now(): number {
    return this.time
  }

  /** Belongs around each request that changes articles. */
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
    for (const id of entryIds) this.ends.set(id, this.time)
  }

  /** From now on the cloud knows everything. */
  refresh() {
    this.time += 1
    this.refreshed = this.time
  }

  /** Whether an answer asked for at that time is too old to say anything about the article. */
  isNewerThan(time: number, entryId: string): boolean {
    return time < this.refreshed || this.hasChangedSince(time, entryId)
  }

  /** Whether the cloud may know the article better than the app, because of other devices. */
  isSettled(entryId: string): boolean {
    return this.refreshed > 0 && !this.hasChangedSince(this.refreshed, entryId)
  }

  private hasChangedSince(time: number, entryId: string): boolean {
    return (this.ends.get(entryId) ?? 0) > time || this.isUnderWay(entryId)
  }
}
