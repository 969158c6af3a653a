/*
 * Draws a row for each preference that the service returns for a fixed list of names, and a
 * section for deleting the account when someone is signed in. Each row keeps and saves its own
 * value, so the page hands over only the initial one. The drawer is mounted only while it is open,
 * so each opening begins at its first step.
 */
import { useState } from 'react'
import { useServiceValue } from '../../../core/base/service-hooks'
import type { PageProps } from '../../../navigation/page-manager'
import { Button } from '../../../ui/kit/base/Button'
import { FieldsetField } from '../../../ui/kit/form/Field'
import { FormGroup } from '../../../ui/kit/form/FormGroup'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import './AccountSection.css'
import { DeleteAccountDrawer } from './DeleteAccountDrawer'
import { SettingsPreferenceRow } from './SettingsPreferenceRow'

/** The preferences that matter on a phone. The website shows more of them. */
const mobileSettingsPreferences = [
  'scroll.mobile',
  'autoSelectOnScroll.mobile',
  'defaultStartPageURI',
  'entryOverviewSize.mobile',
  'density.mobile',
  'entrySort',
  'tandro_openWebsiteDirectly',
  'browser.mobile',
  'enableAnnotations',
  'articleAnimation.mobile',
  'swipeGestures.mobile',
  'showInAppReviewPref',
]

export function SettingsPage({ pageManager }: PageProps) {
  // These values only seed the rows. A row that is already mounted keeps its own state, even if a
  // later render passes another value.
  const { preferences, values } = corvane
    .service('preferences')
    .getPreferenceMetadata(mobileSettingsPreferences)
  // Tied to the profile event, so the section goes away when the user id does, such as after the
  // account was erased.
  const isSignedIn = useServiceValue('profile', 'onProfileChanged', () => Boolean(corvane.getUserId()))
  // Separate from isSignedIn: the drawer is drawn outside the account section and stays until its
  // onClose is called.
  const [isDeleting, setIsDeleting] = useState(false)
  return (
    <MobilePage pageManager={pageManager} title="Settings">
      {preferences.map((preference) => (
        <SettingsPreferenceRow
          key={preference.name}
          preference={preference}
          initialValue={values[preference.name]}
        />
      ))}
      {isSignedIn && (
        <FormGroup className="AccountSection">
          <FieldsetField
            label="Account deletion"
            sub="Delete your Tandro account permanently. This action cannot be undone."
          >
            <Button
              className="AccountSection__button"
              color="danger"
              importance="secondary"
              label="Delete account"
              onClick={() => setIsDeleting(true)}
            />
          </FieldsetField>
        </FormGroup>
      )}
      {isDeleting && <DeleteAccountDrawer onClose={() => setIsDeleting(false)} />}
    </MobilePage>
  )
}
