import { expect, test, vi } from 'vitest'
import { fakeServices } from '../../core/base/fake-services.testing'
import { getDeviceUiLanguage, getUiLanguage } from './ui-languages'

test.each([
  // Columns: the device, the preference, the user's language, the language of the device
  ['fr', 'de', 'de', 'fr'],
  ['pt-BR', '', 'pt', 'pt'],
  ['nl', '', 'en', 'en'],
  ['', '', 'en', 'en'],
])('on a device in %j with the choice %j the language is %s', (device, chosen, language, deviceLanguage) => {
  vi.stubGlobal('navigator', { language: device })
  fakeServices({ preferences: { getPreference: () => chosen } })
  expect([getUiLanguage(), getDeviceUiLanguage()]).toEqual([language, deviceLanguage])
})
