import type { ReactNode } from 'react'

interface Props {
  header: ReactNode
  description?: ReactNode
  actions?: ReactNode[]
}

export function EmptyState({ header, description, actions }: Props) {
  return (
    <div>
      <h2>{header}</h2>
      <p>{description}</p>
      {actions}
    </div>
  )
}
