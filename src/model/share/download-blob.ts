/** Saves data as a file. */
export function downloadBlob({ blob, fileName }: { blob: Blob; fileName: string }) {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(blob)
  link.download = fileName
  document.body.append(link)
  link.click()
  link.remove()
  // The object URL keeps the blob in memory until it is revoked here.
  URL.revokeObjectURL(link.href)
}
