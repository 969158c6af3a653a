import { useEffect } from 'react'
import { useServiceObserver } from '../core/base/service-hooks'

/** For the pages of people who have not signed in: leaves for the start page once they have. */
export function useStartPageAfterSignIn() {
  useServiceObserver('profile', { onProfileChanged: leaveWhenSignedIn })
  // They may have done so while the page was still opening.
  useEffect(leaveWhenSignedIn, [])
}

function leaveWhenSignedIn() {
  if (!corvane.getUserId()) return
  void corvane.service('tabsManager').askOpenStartPage(corvane.service('auth').takeNextUri())
}
