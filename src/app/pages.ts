import type { ComponentType } from 'react'
import type { PageProps } from '../navigation/page-manager'
import { pageRegistry } from '../navigation/page-registry'
import TodayPage from '../pages/TodayPage'

// Each page travels in a file of its own. Only Today comes with the app: most people start with it, and its many small
// parts would be asked for one by one before anything else.
pageRegistry.fill({
  ...import.meta.glob<ComponentType<PageProps>>(['../pages/*.tsx', '!../pages/TodayPage.tsx'], {
    import: 'default',
  }),
  'TodayPage.tsx': async () => TodayPage,
})
