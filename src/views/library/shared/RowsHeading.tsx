import { H5 } from '../../../ui/kit/base/Heading'
import './RowsHeading.css'

/** The bar above the rows of a list to choose from. */
export function RowsHeading({ children }: { children: string }) {
  return (
    <H5 tagName="h2" light className="RowsHeading">
      {children}
    </H5>
  )
}
