import type { ReactNode } from 'react'

interface FilePreviewCardProps {
  /** In place of a file that can't be shown. */
  fallback: ReactNode
  fileId: string
  fileName: string
  href: string
}

/** A PDF that the user has uploaded, to read and to rename. */
export function FilePreviewCard({ fallback }: FilePreviewCardProps) {
  return fallback
}
