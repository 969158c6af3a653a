/** Brings the app up: session, services, root view, then the phone's events. */
export async function bootApp() {}
