/*
 * Looks up a personal folder, reads the preferences that apply to it and hands both to the stream
 * page, always as subscribed.
 */
import { useAsked } from '../../../core/base/service-hooks'
import type { PageProps } from '../../../navigation/page-manager'
import { IxoAwareStreamPage } from '../IxoAwareStreamPage'
import { PendingPage } from '../PendingPage'
import { usePagePrefContext } from '../use-page-pref-context'

/** A folder of the user's own. */
export function PersonalCollectionPage(page: PageProps) {
  const { streamId } = page.pageInfo
  // The collection is wrapped in an object so that an answer is truthy even if the lookup finds
  // nothing: the check below then tells only whether the answer has come.
  const folder = useAsked(
    async () => ({ collection: await corvane.service('collections').askLookupCollection(streamId) }),
    { personalcollections: ['onCollectionChanged'] },
    streamId ?? '',
  )
  const preferences = usePagePrefContext(page.pageInfo, folder.answer?.collection)
  if (!folder.answer) return <PendingPage {...page} asked={folder} />
  return <IxoAwareStreamPage {...page} {...preferences} {...folder.answer} isSubscribed />
}
