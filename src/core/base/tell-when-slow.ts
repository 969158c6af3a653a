import { sleep } from '../../model/time/sleep'
import { stopWaiting } from './kept-answers'

/** For how long people wait without a word: a request to a cloud that hangs fails after five minutes only. */
export const PATIENCE = 10_000

/** For what people wait for and can hardly see, as when someone is being signed in or out. */
export async function tellWhenSlow<Answer>(answer: Promise<Answer>): Promise<Answer> {
  const text = 'No answer from Tandro yet. Please wait, or try again later.'
  const tell = () => corvane.service('toast').showError(text, { duration: 10_000 })
  const timer = setTimeout(tell, PATIENCE)
  try {
    return await answer
  } finally {
    clearTimeout(timer)
  }
}

/** For what changes nothing, or nothing that anybody would miss: it fails after that time and can be tried again. */
export function failWhenSlow<Answer>(answer: Promise<Answer>): Promise<Answer> {
  const giveUp = async () => {
    await sleep(PATIENCE)
    stopWaiting()
    throw new Error('No answer from Tandro yet')
  }
  return Promise.race([answer, giveUp()])
}
