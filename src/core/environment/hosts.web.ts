/** The exported app talks to the server that it came from; while developing the back end is a server of its own. */
export const backendUrl = process.env.EXPO_PUBLIC_BACKEND ?? globalThis.location?.origin ?? '';
export const webSiteUrl = process.env.EXPO_PUBLIC_WEB_SITE ?? globalThis.location?.origin ?? '';
