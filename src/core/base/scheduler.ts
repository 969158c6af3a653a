/**
 * Keeps a list of the gestures in progress and a queue of callbacks. A callback goes straight to
 * the next animation frame when no gesture holds the screen and the queue is empty; otherwise it
 * is queued. Releasing a gesture starts the queue, and each frame that has run a callback requests
 * the next.
 */
type Work = () => void

/** A gesture that never reported its end must not hold back the app for longer than this. */
const LOST_HOLD_AFTER = 5000

/** Lets touch gestures claim the screen: while one does, events fired "when idle" wait, then run one per frame. */
class UIPriorityScheduler {
  private tasks: string[] = []
  private queue: { callback: Work; label: string }[] = []
  private isFrameScheduled = false
  private lastRequest?: number

  requestPriority(task: string) {
    this.tasks.push(task)
    this.lastRequest = Date.now()
  }

  extendPriority() {
    this.lastRequest = Date.now()
  }

  /**
   * A name may be claimed more than once; each release takes back one claim.
   */
  releasePriority(task: string) {
    const index = this.tasks.indexOf(task)
    if (index >= 0) this.tasks.splice(index, 1)
    this.drain()
  }

  clearPriorities() {
    this.tasks = []
    this.lastRequest = undefined
  }

  requestIdleCallback(callback: Work, label: string) {
    // A callback also waits when others are queued, or it would overtake them.
    if (this.isBusy() || this.queue.length > 0) {
      this.queue.push({ callback, label })
      return
    }
    try {
      requestAnimationFrame(() => callback())
    } catch (error) {
      console.error('[corvane] error during idle callback', error)
    }
  }

  debugPriorities() {
    console.log('[corvane] UI priorities', this.tasks, this.queue, this.lastRequest)
  }

  /**
   * Asking has an effect: claims that have outlived the limit are dropped here.
   */
  private isBusy() {
    const isLost = this.lastRequest !== undefined && Date.now() - this.lastRequest > LOST_HOLD_AFTER
    if (this.tasks.length > 0 && isLost) {
      console.error(
        '[corvane] detected UI locking bug. Triggering automatic clean-up',
        this.tasks,
        this.lastRequest,
        this.queue,
      )
      this.tasks = []
    }
    return this.tasks.length > 0
  }

  private drain() {
    if (this.isFrameScheduled || this.isBusy() || this.queue.length === 0) return
    this.isFrameScheduled = true
    requestAnimationFrame(() => {
      this.isFrameScheduled = false
      // A gesture may have begun since the frame was requested. The queue stays untouched, and the
      // next release resumes it.
      if (this.isBusy()) return
      const next = this.queue.shift()
      try {
        next?.callback()
      } catch (error) {
        console.error('[corvane] error during idle callback', error, next)
      }
      this.drain()
    })
  }
}

export const scheduler = new UIPriorityScheduler()
