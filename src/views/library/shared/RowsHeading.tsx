import type { ReactNode } from 'react'
import { H5 } from '../../../ui/kit/base/Heading'
import './RowsHeading.css'

interface RowsHeadingProps {
  children: ReactNode
  /** False for what should catch the eye. */
  light?: boolean
}

/** The bar above the rows of a list to choose from. */
export function RowsHeading({ children, light = true }: RowsHeadingProps) {
  return (
    <H5 tagName="h2" light={light} className="RowsHeading">
      {children}
    </H5>
  )
}
