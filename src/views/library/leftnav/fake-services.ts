import { vi } from 'vitest'
import { Observable } from '../../../core/base/observable'
import { Shortcuts } from '../../../core/device/shortcuts'
import type { UserProfile } from '../../../model/account/profile'
import type { Collection } from '../../../model/library/collection'
import type { Tag } from '../../../model/library/tag'
import { MobileLeftnavService } from './mobile-leftnav'

/**
 * Puts the methods on a real Observable, so code that subscribes to the service works as usual.
 */
const observable = <Methods extends object>(methods: Methods) =>
  Object.assign(new Observable<Record<string, []>>(), methods)

/** Starts the drawer's own service, with the services around it replaced. */
export function startServices({
  userId = 'ada' as string | null,
  profile = {} as Partial<UserProfile>,
} = {}) {
  // By default ada is signed in with an empty profile. Pass null as userId for a visitor;
  // undefined falls back to ada.
  const services = {
    mobileleftnav: new MobileLeftnavService(),
    shortcuts: new Shortcuts(),
    auth: { startFlow: vi.fn() },
    mobileTheme: { setTheme: vi.fn() },
    personalcollections: observable({
      askListRankedCollections: vi.fn(async (): Promise<Partial<Collection>[]> => []),
    }),
    personaltags: observable({ askListRankedTags: vi.fn(async (): Promise<Partial<Tag>[]> => []) }),
    preferences: observable({ getPreference: () => 'white' }),
    profile: observable({ getUserInfo: () => profile }),
    reader: observable({ getStreamUnreadCountInfo: vi.fn(() => ({ capped: false, count: 0 })) }),
    resize: observable({ getSafeArea: vi.fn(() => ({ left: 0 })) }),
    tabsManager: { askOpenPage: vi.fn(async () => true), isTabBarVisible: vi.fn(() => true) },
    toast: { showError: vi.fn() },
  }
  // Team membership hangs on one value: a profile with enterpriseName has business access, one
  // without has none.
  const container = {
    askLogout: vi.fn(async () => {}),
    getEnterpriseId: () => profile.enterpriseName,
    getUserId: () => userId,
    hasBusinessAccess: () => Boolean(profile.enterpriseName),
    service: (name: keyof typeof services) => services[name],
  }
  // Comes before the services load, so that they find the global if they reach for it. stop()
  // unloads them but leaves the global stubbed until vi.unstubAllGlobals() runs.
  vi.stubGlobal('corvane', container)
  services.shortcuts.load()
  services.mobileleftnav.load()
  return {
    ...services,
    container,
    stop() {
      services.shortcuts.unload()
      services.mobileleftnav.unload()
    },
  }
}
