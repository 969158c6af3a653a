/*
 * Reads the styles and TypeScript sources under `src` and `local`, without the tests, and lists
 * each `var()` whose custom property is written nowhere else in them.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'

const files = ['src', 'local']
  .flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => `${folder}/${file}`),
  )
  .filter((path) => /\.(css|tsx?)$/.test(path) && !/\.test\.tsx?$/.test(path))
  .map((path) => ({ path, text: readFileSync(path, 'utf8') }))

test('every variable that a style uses is declared: a mistyped one fails silently', () => {
  // The lookbehind skips a name right after an opening bracket; otherwise `var(--gap)` would
  // declare the very name it uses.
  const declared = new Set(
    files.flatMap(({ text }) => [...text.matchAll(/(?<![\w(])--[\w-]+/g)].map(([name]) => name)),
  )
  // Some names are put together: `--gap-${breakpoint}`.
  const isDeclared = (name: string) => declared.has(name) || declared.has(name.replace(/[^-]+$/, ''))

  const missing = files.flatMap(({ path, text }) =>
    [...text.matchAll(/var\((--[\w-]+)\)/g)]
      .filter(([, name = '']) => !isDeclared(name))
      .map(([use]) => `${path}: ${use}`),
  )
  expect(missing).toEqual([])
})
