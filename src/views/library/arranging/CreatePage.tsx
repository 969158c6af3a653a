import type { FormEvent, ReactNode } from 'react'
import { askSignup } from '../../../auth/ask-signup'
import type { PageProps } from '../../../navigation/page-manager'
import { Button } from '../../../ui/kit/base/Button'
import { Loading } from '../../../ui/kit/display/Loading'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { CancelButton } from './CancelButton'
import './CreatePage.css'

interface CreatePageProps extends Pick<PageProps, 'pageManager'> {
  canCreate?: boolean
  /** The fields. They are unmounted while the page waits for the cloud, so their state has to be kept outside them. */
  children: ReactNode
  isWaiting: boolean
  onCreate: () => void
  title: string
}

/** The frame of the pages that create folders and boards. */
export function CreatePage({
  canCreate = true,
  children,
  isWaiting,
  onCreate,
  pageManager,
  title,
}: CreatePageProps) {
  const create = () => {
    if (corvane.getUserId()) onCreate()
    else askSignup()
  }
  const submit = (event: FormEvent) => {
    event.preventDefault()
    if (canCreate) create()
  }
  return (
    <MobilePage
      actionsLeft={<CancelButton isSending={isWaiting} pageManager={pageManager} />}
      actionsRight={
        <Button
          importance="tertiary"
          color={canCreate ? 'accent' : undefined}
          disabled={!canCreate || isWaiting}
          label="Create"
          onClick={create}
        />
      }
      pageManager={pageManager}
      title={title}
    >
      {isWaiting ? (
        <Loading pageCentered />
      ) : (
        <form className="CreatePage__form" onSubmit={submit}>
          {children}
        </form>
      )}
    </MobilePage>
  )
}
