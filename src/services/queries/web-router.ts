/** Side panels belong to the website; here their links lead nowhere. */
export const webRouter = {
  navigate(_target: unknown): never {
    throw new Error('Router not implemented.')
  },
}
