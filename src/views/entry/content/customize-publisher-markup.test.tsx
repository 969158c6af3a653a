/*
 * Runs `customizePublisherMarkup` on small articles in a real browser, since folding shows only in
 * what is visible and how it reacts to clicks. One test folds questions and then gives them a
 * shared parent; the other looks at the class that joins an offer to a quotation.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import '../../../ui/theme/theme.css'
import './ArticleBody.css'
import { customizePublisherMarkup } from './customize-publisher-markup'

test('of questions and answers the first is open, and the others open when they are asked', async () => {
  // The inline `display` beats a style sheet's rule for the paragraph itself, so only hiding
  // something around it can fold the answer.
  const question = (text: string) =>
    `<div><h3 class="rarozare-faq__title">${text}?</h3><p style="display: block">${text}, yes.</p></div>`
  const body = document.createElement('div')
  body.innerHTML = question('Tea') + question('Buns')
  customizePublisherMarkup(body)
  document.body.replaceChildren(body)
  const listAnswers = () => [...body.querySelectorAll('p')].map((answer) => answer.checkVisibility())
  expect(listAnswers()).toEqual([true, false])
  await page.getByRole('button', { name: 'Buns?', expanded: false }).click()
  expect(listAnswers()).toEqual([true, true])
  await page.getByRole('button', { name: 'Tea?', expanded: true }).click()
  expect(listAnswers()).toEqual([false, true])
  await expect.element(page.getByRole('heading', { name: 'Tea?' })).toBeVisible()

  // Without the tags between them both titles share one parent, so neither is folded and both
  // answers stay visible.
  body.innerHTML = `<div>${question('Tea') + question('Buns')}</div>`.replaceAll('</div><div>', '')
  customizePublisherMarkup(body)
  expect(listAnswers()).toEqual([true, true])
})

test('a quotation is joined to the offer after it, and may stand before a drawing', () => {
  const body = document.createElement('div')
  const quotation = '<p class="rarozare-blockquote">Tea</p>'
  body.innerHTML = `${quotation}<svg class="a"></svg>${quotation}<p class="rarozare-cta-block">Buy tea</p>`
  customizePublisherMarkup(body)
  expect(body.querySelector('.rarozare-cta-block--blockquote')?.textContent).toBe('Buy tea')
})
