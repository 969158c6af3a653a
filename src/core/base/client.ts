import { version } from '../../../package.json'

/** How the app names itself to the cloud, in requests, sign-in addresses and crash reports. */
export const clientType = 'tandro.mobile.android'
export const clientVersion = version

/** Both as they stand in the query of an address. */
export const clientTags = `ct=${clientType}&cv=${clientVersion}`
