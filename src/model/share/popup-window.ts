/** Opens a page in the middle of the screen. The height comes before the width. */
export function openPopupWindow(url: string, height: number, width: number) {
  const left = Math.round((screen.width - width) / 2)
  const top = Math.max(0, Math.round((screen.height - height) / 2))
  const features = `left=${left},top=${top},width=${width},height=${height},personalbar=0,toolbar=0,scrollbars=1,resizable=1`
  const popup = window.open(url, '_blank', features)
  if (!popup) return window.alert('Please disable popup blocker and retry')
  // Otherwise the opened page could replace the app with another page.
  popup.opener = null
  popup.focus()
}
