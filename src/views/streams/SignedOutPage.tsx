import type { PageProps } from '../../navigation/page-manager'
import { EmptyStateWithActions } from '../../ui/mobile/page/EmptyStateWithActions'
import { MobilePage } from '../../ui/mobile/page/MobilePage'

interface SignedOutPageProps extends Pick<PageProps, 'pageManager'> {
  description: string
  /** Where people go on once they are signed in. */
  nextUri: string
  title: string
}

/** What a page says that has something to show only to who is signed in. */
export function SignedOutPage({ description, nextUri, pageManager, title }: SignedOutPageProps) {
  const signIn = () => void corvane.service('auth').startFlow('signin', nextUri)
  return (
    <MobilePage pageManager={pageManager} title={title}>
      <EmptyStateWithActions
        size="small"
        description={description}
        actions={[{ label: 'Get started for free', onClick: signIn }]}
      />
    </MobilePage>
  )
}
