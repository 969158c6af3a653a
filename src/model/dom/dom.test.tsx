/*
 * Tests the DOM helpers on small pieces of markup that `draw` puts into the real document. The
 * scroll test reads positions and heights, so it needs an environment that computes layout.
 */
import { afterEach, expect, test } from 'vitest'
import { addClassNames, removeClassName } from './class-names'
import { findElementByData } from './find-element'
import { scrollIntoViewIfNeeded } from './scroll-into-view'
import { getSelectionHtml, getSelectionPlainText } from './selection'

afterEach(() => document.body.replaceChildren())

function draw(html: string): HTMLElement {
  document.body.innerHTML = html
  return document.body.firstElementChild as HTMLElement
}

test('scrolls the list just as far as the row needs', () => {
  const row = '<div style="height:40px"></div>'
  // Ten rows of 40px in a view of 100px. The border shifts the rows by 3px, which must not show up
  // in the results.
  const list = draw(`<div style="height:100px;overflow:auto;border:3px solid">${row.repeat(10)}</div>`)
  const scrollTo = (index: number, alignToTop?: boolean) => {
    scrollIntoViewIfNeeded(list.children.item(index), alignToTop)
    return list.scrollTop
  }
  expect(scrollTo(1)).toBe(0)
  // Row 4 ends at 200, which is 100 below the view. Row 3 then starts at 120 and is already in
  // view, so nothing moves; row 1 starts at 40, so the list goes back by 60.
  expect(scrollTo(4)).toBe(100)
  expect(scrollTo(3, true)).toBe(100)
  expect(scrollTo(1, true)).toBe(40)
  expect(() => scrollIntoViewIfNeeded(null)).toThrow('Please provide a valid DOM Node')
})

test('finds rows by their data', () => {
  draw('<p class="Row a" data-key="1"></p><p class="b Row" data-key="2"></p>')
  expect(findElementByData(document, { className: 'Row', 'data-key': '2' })?.className).toBe('b Row')
  // Without data to compare, the first element of the class is taken.
  expect(findElementByData(document, { className: 'Row' })?.className).toBe('Row a')
  expect(findElementByData(document, { className: 'Row', 'data-key': '3' })).toBeUndefined()
})

test('class names come and go without the others', () => {
  const element = draw('<p class="a"></p>')
  // The empty name is skipped, and `a` isn't added twice.
  addClassNames(element, 'b', '', 'a')
  expect(element.className).toBe('a b')
  removeClassName(element, 'a')
  expect(element.className).toBe('b')
})

test('reads the selection as markup and as text', () => {
  // Has to come before anything is selected, because the selection belongs to the document.
  expect([getSelectionHtml(), getSelectionPlainText()]).toEqual(['', ''])
  const paragraph = draw('<p>a <b>&amp; b</b></p>')
  getSelection()?.selectAllChildren(paragraph)
  expect(getSelectionHtml()).toBe('a <b>&amp; b</b>')
  expect(getSelectionPlainText()).toBe('a & b')
})
