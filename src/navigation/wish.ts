/**
 * What somebody has tapped for. People tap again before the app has answered: the last wish that can be met counts,
 * and one that can't, for a link that leads nowhere, leaves the earlier ones alone.
 */
export class Wish {
  private readonly canBeMet: Promise<boolean>
  private next?: Wish

  /** Takes the wish before this one, and a promise that resolves when this one can be met. */
  constructor(previous: Wish | undefined, need: Promise<unknown>) {
    if (previous) previous.next = this
    this.canBeMet = need.then(
      () => true,
      () => false,
    )
  }

  /** Asked after every wait. It waits itself while a later wish may still fail. */
  async isWanted(): Promise<boolean> {
    for (let later = this.next; later; later = later.next) {
      if (await later.canBeMet) return false
    }
    return true
  }
}
