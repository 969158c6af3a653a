import { Button } from '../../ui/kit/base/Button'
import { Text } from '../../ui/kit/base/Text'
import './StreamFailure.css'

/** Ends a list whose next page has not come. */
export function StreamFailure({ onReload }: { onReload: () => void }) {
  return (
    <div role="alert" className="StreamFailure">
      <Text size="02">Something went wrong</Text>
      <Button importance="secondary" size="medium" label="Reload" onClick={onReload} />
    </div>
  )
}
