import type { Collection } from '../../model/library/collection'
import { SimpleStreamPage, type SimpleStreamPageProps } from './SimpleStreamPage'

interface IxoAwareStreamPageProps extends Omit<SimpleStreamPageProps, 'isFeedEmpty' | 'streamInfo'> {
  /** Missing when there is no such folder. */
  collection?: Collection
}

/** The articles of a folder. */
export function IxoAwareStreamPage({ collection, ...page }: IxoAwareStreamPageProps) {
  return <SimpleStreamPage {...page} streamInfo={collection} />
}
