import { holdAccount, inOrder } from './in-order'

/**
 * What a service has asked the cloud for somebody, by question: `new KeptAnswers<{ users: TeamMember[] }>()`. All who
 * ask share one request and its answer, until that is forgotten. A failure is not kept. For each identity a service
 * clears it or takes a new one: an answer that comes too late then reaches who asked, and nobody else.
 */
export class KeptAnswers<Answers extends object> {
  private readonly answers = new Map<keyof Answers, Promise<unknown>>()
  private readonly tellFailedChange?: () => void

  /** After a failed change nobody knows what the cloud has done: by the callback the service has its lists shown anew. */
  constructor(tellFailedChange?: () => void) {
    this.tellFailedChange = tellFailedChange
  }

  ask<Question extends keyof Answers>(
    question: Question,
    request: () => Promise<Answers[Question]>,
  ): Promise<Answers[Question]> {
    const known = this.answers.get(question) as Promise<Answers[Question]> | undefined
    if (known) return known
    const answer = request().catch((error) => {
      if (this.answers.get(question) === answer) this.answers.delete(question)
      throw error
    })
    this.answers.set(question, answer)
    return answer
  }

  has(question: keyof Answers): boolean {
    return this.answers.has(question)
  }

  /** Keeps what the cloud has told in another way. */
  set<Question extends keyof Answers>(question: Question, answer: Answers[Question]): void {
    this.answers.set(question, Promise.resolve(answer))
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
