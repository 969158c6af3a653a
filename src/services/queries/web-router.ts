/** Side panels belong to the website; here their links lead nowhere. */
export const webRouter = {
  navigate(_target: unknown): never {
    throw new Error('Router not implemented.')
  },
}

/** With `ignoreBlocker` also when something there is not saved. */
export function closeSidePeek({ ignoreBlocker = false } = {}) {
  const search = ({ s, ...others }: Record<string, unknown>) => others
  webRouter.navigate({ to: '.', search, ignoreBlocker })
}
