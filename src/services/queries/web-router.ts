/** Side panels belong to the website; here their links lead nowhere. */
export const webRouter = {
  navigate(): never {
    throw new Error('Router not implemented.')
  },
}
