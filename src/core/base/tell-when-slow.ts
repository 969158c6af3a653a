import { stopWaiting } from './kept-answers'

/**
 * In ms. How long people wait before they are told something: requests to a cloud that hangs only fail after five
 * minutes.
 */
export const PATIENCE = 10_000

/**
 * For requests whose progress is hardly visible, such as a sign-in. After a while, a toast asks the user to be patient.
 */
export async function tellWhenSlow<Answer>(answer: Promise<Answer>): Promise<Answer> {
  const text = 'No answer from Tandro yet. Please wait, or try again later.'
  const userId = corvane.getUserId()
  const tell = () => {
    // Whoever has signed in since waits for nothing.
    if (userId === corvane.getUserId()) corvane.service('toast').showError(text, { duration: 10_000 })
  }
  const timer = setTimeout(tell, PATIENCE)
  try {
    return await answer
  } finally {
    clearTimeout(timer)
  }
}

/**
 * For requests that change nothing, or nothing that would be missed. They fail after this time, and can be tried again.
 */
export async function failWhenSlow<Answer>(answer: Promise<Answer>): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const giveUp = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      stopWaiting()
      reject(new Error('No answer from Tandro yet'))
    }, PATIENCE)
  })
  try {
    return await Promise.race([answer, giveUp])
  } finally {
    clearTimeout(timer)
  }
}
