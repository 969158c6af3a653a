/*
 * Sends synthetic key events through the real window listeners and records who hears which key.
 * One observer without claims, "anyone", is registered for each test, and other listeners claim
 * keys where needed. The clock is faked, so repeat intervals and the wait after "g" pass only when
 * a test advances it. `down` also shows whether the app took the key away from the browser.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeServices } from '../base/fake-services.testing'
import { Shortcuts } from './shortcuts'

let shortcuts: Shortcuts
/**
 * Looked up again at each key press, so a test can switch shortcuts off halfway through.
 */
let enableKeyboardShortcuts: string
let heard: string[]

/** Records the events that it gets, together with its name. */
const listener = (name: string) => ({
  onShortcutKey: (key: string) => heard.push(`${name} ${key}`),
  onShortcutKeyInInput: (key: string) => heard.push(`${name} typing ${key}`),
})

beforeEach(() => {
  vi.useFakeTimers()
  document.body.innerHTML = '<input>'
  enableKeyboardShortcuts = 'yes'
  heard = []
  fakeServices({ preferences: { getPreference: () => enableKeyboardShortcuts } })
  shortcuts = new Shortcuts()
  shortcuts.load()
  shortcuts.registerObserver(listener('anyone'))
})

afterEach(() => {
  // Takes the listeners off the window, or this instance would go on handling the keys of the next
  // test.
  shortcuts.unload()
  vi.useRealTimers()
})

/** Returns whether the browser may still handle the key itself. */
function down(key: string, options: KeyboardEventInit = {}, target: Element = document.body) {
  // `dispatchEvent` returns false once `preventDefault` was called, which only works on a
  // cancelable event.
  return target.dispatchEvent(
    new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true, ...options }),
  )
}

function up(key: string) {
  document.body.dispatchEvent(new KeyboardEvent('keyup', { key, bubbles: true }))
}

/**
 * No time passes between down and up. Presses in a row count because the release resets the repeat
 * timing.
 */
function press(key: string, options?: KeyboardEventInit) {
  down(key, options)
  up(key)
}

/** Repeats the key every 50 ms, as keyboards do. */
function hold(key: string, ms: number) {
  for (let time = 0; time < ms; time += 50) {
    down(key)
    vi.advanceTimersByTime(50)
  }
  up(key)
}

// The "j" comes every 50 ms from 0 to 950 and is let through at 0, 250, 500 and 750. Each repeated
// "v" restarts its pause, so holding it longer never brings a second action. The two presses after
// it make three.
test('a held "j" steps every 250 ms, a held "v" acts once, quick presses all count', () => {
  hold('j', 1000)
  expect(heard).toEqual(Array(4).fill('anyone j'))
  heard = []
  hold('v', 2000)
  press('v')
  press('v')
  expect(heard).toEqual(Array(3).fill('anyone v'))
})

test('Escape reaches only the last claimant, also with shortcuts switched off', () => {
  const first = listener('first')
  const second = listener('second')
  shortcuts.claim(first, 'Escape')
  shortcuts.claim(second, 'Escape')
  press('Escape')
  // The claim made before becomes the last one again, so the next Escape goes to `first`.
  shortcuts.unclaim(second, 'Escape')
  enableKeyboardShortcuts = 'no'
  press('Escape')
  expect(heard).toEqual(['second Escape', 'first Escape'])
  expect(down('j')).toBe(true)
  expect(heard).toHaveLength(2)
})

test('keys belong to the app, but not while typing and not with Ctrl', () => {
  expect(down('j')).toBe(false)
  // Without the release, the next "j" would come within 250 ms and be dropped as a repeat.
  up('j')
  expect(down('j', {}, document.querySelector('input') as Element)).toBe(true)
  up('j')
  expect(down('j', { ctrlKey: true })).toBe(true)
  expect(heard).toEqual(['anyone j', 'anyone typing j'])
})

test('a list that looks for its rows by letters keeps them, but not Escape', () => {
  document.body.innerHTML = '<button class="ui__shortcutOverride">'
  // The keys are still sent to the body: what counts here is the focused element, not the event's
  // target.
  document.querySelector('button')?.focus()
  press('j')
  press('Escape')
  expect(heard).toEqual(['anyone Escape'])
})

test('arrows belong to a tab, a player, and whatever scrolls sideways', () => {
  // The `b` lies inside a region whose content is 900 px wide in a box of 90, so it is found
  // through its ancestor. The last region has nothing to scroll.
  document.body.innerHTML = `<p role="tab"></p><video></video>
<div role="region" style="width: 90px; overflow: auto"><b><br></b><pre style="width: 900px"></pre></div><div role="region"></div>`
  const targets = ['p', 'video', 'b', 'div:last-child'].map((name) => document.querySelector(name) as Element)
  // The first three are turned away before the repeat timing is touched, so the fourth counts even
  // though no key was released in between.
  expect(targets.map((target) => down('ArrowRight', {}, target))).toEqual([true, true, true, false])
  expect(heard).toEqual(['anyone ArrowRight'])
})

test('Caps Lock alone makes no capital of a key', () => {
  press('J')
  press('J', { shiftKey: true })
  expect(heard).toEqual(['anyone j', 'anyone J'])
})

// The first "j" is swallowed and ends the wait. After the second "g" the two seconds run out, so
// the last "j" is an ordinary key again.
test('"g" takes the next key with it, for two seconds', () => {
  press('g')
  press('j')
  press('g')
  vi.advanceTimersByTime(2000)
  press('j')
  expect(heard).toEqual(['anyone j'])
})
