/** Publishers may say by classes what a part of their article is, and leave its look and behaviour to the reader's app. */
export function customizePublisherMarkup(article: ParentNode) {
  for (const quotation of article.querySelectorAll('.rarozare-blockquote')) {
    const next = quotation.nextElementSibling
    if (next?.matches('[class*="rarozare-cta-block"]')) next.classList.add('rarozare-cta-block--blockquote')
  }
  foldQuestions(article)
  for (const image of article.querySelectorAll('.rarozare-related-post img')) {
    wrap([image], 'rarozare-related-post__image')
  }
  groupCards(article)
}

/** The first answer is open; a tap on a question opens or closes its own. */
function foldQuestions(article: ParentNode) {
  const title = '.rarozare-faq__title'
  // Where several questions have the same parent, it isn't clear which answer belongs to which.
  const questions = [...article.querySelectorAll<HTMLElement>(title)].filter(
    ({ parentElement }) => parentElement?.querySelectorAll(title).length === 1,
  )
  for (const [place, question] of questions.entries()) {
    const item = question.parentElement
    const icon = document.createElement('i')
    icon.className = 'icon icon-sm'
    // Within the question, because an element with the role of a button is no heading any more.
    const button = document.createElement('span')
    button.append(...question.childNodes)
    question.append(button)
    // Players in it have a display of their own, which would show them while it is folded.
    const answer = document.createElement('div')
    answer.className = 'rarozare-faq__answer'
    while (question.nextSibling) answer.append(question.nextSibling)
    question.after(answer)
    // A class, because browsers check a rule with `:has` at each change of any page.
    item?.classList.add('rarozare-faq__item')
    item?.prepend(icon)
    const open = (isOpen: boolean) => {
      item?.classList.toggle('rarozare-faq--open', isOpen)
      icon.classList.toggle('icon-minus-ios-sm-accent', isOpen)
      icon.classList.toggle('icon-plus-ios-sm-accent', !isOpen)
      button.ariaExpanded = String(isOpen)
    }
    open(place === 0)
    button.role = 'button'
    button.tabIndex = 0
    question.addEventListener('click', () => open(button.ariaExpanded !== 'true'))
    question.addEventListener('keydown', ({ key }) => {
      if (key === 'Enter') question.click()
    })
  }
}

function groupCards(article: ParentNode) {
  const isCard = (element: Element | null) => Boolean(element?.classList.contains('rarozare-card-post'))
  for (const card of article.querySelectorAll('.rarozare-card-post')) {
    if (isCard(card.previousElementSibling) || card.parentElement?.matches('.rarozare-card-column')) continue
    const run = [card]
    let next = card.nextElementSibling
    while (next && isCard(next)) {
      run.push(next)
      next = next.nextElementSibling
    }
    wrap(run, 'rarozare-card-column')
  }
}

function wrap(elements: Element[], className: string) {
  const wrapper = document.createElement('div')
  wrapper.className = className
  elements[0]?.before(wrapper)
  wrapper.append(...elements)
}
