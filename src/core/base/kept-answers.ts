import { holdAccount, inOrder } from './in-order'

interface KeptAnswer {
  answer: Promise<unknown>
  /** The value of `reloads` when the request was sent. Missing once it has been answered. */
  sentAfter?: number
}

let reloads = 0
let stops = 0

/** Call this before a user who has waited long tries again: new callers then no longer share the pending requests. */
export function stopWaiting(): void {
  reloads += 1
}

/** The container calls this when it stops: no answer may reach the next user. */
export function forgetAllAnswers(): void {
  stops += 1
}

/**
 * A cache for the answers of the cloud, by question: `new KeptAnswers<{ users: TeamMember[] }>()`. All callers share
 * one request and its answer until that is forgotten. Failures are not kept. When the container stops, all caches are
 * emptied.
 */
export class KeptAnswers<Answers extends object> {
  private kept = new Map<keyof Answers, KeptAnswer>()
  /** The value of `stops` when the cache was empty last. */
  private emptiedAfter = stops
  private readonly tellFailedChange?: () => void

  /**
   * After a failed change the cloud's state is unknown. The service uses this callback to have its lists loaded again.
   */
  constructor(tellFailedChange?: () => void) {
    this.tellFailedChange = tellFailedChange
  }

  ask<Question extends keyof Answers>(
    question: Question,
    request: () => Promise<Answers[Question]>,
  ): Promise<Answers[Question]> {
    const known = this.answers.get(question)
    const isHanging = known?.sentAfter !== undefined && known.sentAfter < reloads
    if (known && !isHanging) return known.answer as Promise<Answers[Question]>
    const answer = request()
    const kept: KeptAnswer = { answer, sentAfter: reloads }
    this.answers.set(question, kept)
    answer.then(
      () => delete kept.sentAfter,
      () => {
        if (this.answers.get(question) === kept) this.answers.delete(question)
      },
    )
    return answer
  }

  has(question: keyof Answers): boolean {
    return this.answers.has(question)
  }

  /**
   * Keeps an answer that has come with another request. If that can take longer than the user stays, take a new cache
   * for each identity, and call this on the one that was there before the request.
   */
  set<Question extends keyof Answers>(question: Question, answer: Answers[Question]): void {
    this.answers.set(question, { answer: Promise.resolve(answer) })
  }

  /**
   * Call this after a change in the cloud: the next caller starts a new request, even while an older one is pending.
   */
  forget(...questions: (keyof Answers)[]): void {
    for (const question of questions) this.answers.delete(question)
  }

  /** Forgets all answers. */
  clear(): void {
    this.answers.clear()
  }

  /**
   * Changes something in the cloud, in its turn (see `inOrder`), and forgets all answers. It also does so after a
   * failure, because the cloud may have made the change all the same. Fails when another user has signed in meanwhile,
   * so that the caller takes no further step in their account.
   */
  async change<Answer>(subject: string | string[], request: () => Promise<Answer>): Promise<Answer> {
    const checkAccount = holdAccount()
    // Done before the next change starts, so that it doesn't read old answers.
    const answer = await inOrder(subject, async () => {
      try {
        return await request().finally(() => this.clear())
      } catch (error) {
        this.tellFailedChange?.()
        throw error
      }
    })
    checkAccount()
    return answer
  }

  private get answers() {
    if (this.emptiedAfter !== stops) {
      this.emptiedAfter = stops
      this.kept = new Map()
    }
    return this.kept
  }
}
