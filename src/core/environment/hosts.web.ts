/** The exported app talks to the server that it came from; while developing the back end is a server of its own. */
export const productionUrl = process.env.EXPO_PUBLIC_BACKEND ?? globalThis.location?.origin ?? '';
export const stagingUrl = process.env.EXPO_PUBLIC_STAGING_BACKEND ?? 'https://api.staging.ombrel.example';
export const webSiteUrl = process.env.EXPO_PUBLIC_WEB_SITE ?? globalThis.location?.origin ?? '';
/** Only pages of the app's own origin can tell it that somebody is back. */
export const returnSiteUrl = globalThis.location?.origin ?? '';
