export function isAndroid(): boolean {
  return navigator.userAgent.includes('Android')
}

export function isIOS(): boolean {
  return /iPad|iPhone|iPod/.test(navigator.userAgent)
}

/** Also true on Apple's phones and tablets, whose user agents name Mac OS. */
export function isMac(): boolean {
  return /mac/i.test(navigator.userAgent)
}

/** What the name of one of the app's own pictures ends in, where it exists in several resolutions. */
export function getPixelRatioSuffix(): '@3x' | '@2x' | '' {
  if (devicePixelRatio > 2) return '@3x'
  return devicePixelRatio > 1 ? '@2x' : ''
}
