import pluralize from 'pluralize'
import { VisuallyHidden } from '../../../ui/kit/base/VisuallyHidden'

/** Tells by ear how many sources a search has found. It is there before that: only what comes into it is told. */
export function FoundStatus({ count }: { count?: number }) {
  return (
    <div role="status">
      {count !== undefined && (
        <VisuallyHidden excludeFromLayout>
          <span>{count > 0 ? `${pluralize('feed', count, true)} found` : 'Nothing found'}</span>
        </VisuallyHidden>
      )}
    </div>
  )
}
