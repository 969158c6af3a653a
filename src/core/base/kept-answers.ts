import { holdAccount, inOrder } from './in-order'

interface KeptAnswer {
  answer: Promise<unknown>
  /** The value of `reloads` when the request was sent. Missing once it has been answered. */
  sentAfter?: number
}

let reloads = 0

/** Before somebody who has waited long asks again: new callers no longer share the requests that are under way. */
export function stopWaiting(): void {
  reloads += 1
}

/**
 * What a service has asked the cloud for somebody, by question: `new KeptAnswers<{ users: TeamMember[] }>()`. All who
 * ask share one request and its answer, until that is forgotten. A failure is not kept. For each identity a service
 * clears it or takes a new one: an answer that comes too late then reaches who asked, and nobody else.
 */
export class KeptAnswers<Answers extends object> {
  private readonly answers = new Map<keyof Answers, KeptAnswer>()
  private readonly tellFailedChange?: () => void

  /** After a failed change nobody knows what the cloud has done: by the callback the service has its lists shown anew. */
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

  /** Keeps what the cloud has told in another way. */
  set<Question extends keyof Answers>(question: Question, answer: Answers[Question]): void {
    this.answers.set(question, { answer: Promise.resolve(answer) })
  }

  /** After a change in the cloud: the next one who asks starts a new request, even while an older one is under way. */
  forget(...questions: (keyof Answers)[]): void {
    for (const question of questions) this.answers.delete(question)
  }

  /** As `forget`, with everything. */
  clear(): void {
    this.answers.clear()
  }

  /**
   * Changes something in the cloud, in its turn (see `inOrder`), and forgets everything. Also after a failure, for the
   * cloud may have done it all the same. Fails when somebody else is signed in by then, so that whoever waits for it
   * takes no further step in their account.
   */
  async change<Answer>(subject: string | string[], request: () => Promise<Answer>): Promise<Answer> {
    const checkAccount = holdAccount()
    // Whoever is next in turn finds everything forgotten already.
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
}
