/** The exported app uses the server that it was loaded from. During development, the back end is a separate server. */
export const productionUrl = process.env.EXPO_PUBLIC_BACKEND ?? globalThis.location?.origin ?? '';
export const stagingUrl = process.env.EXPO_PUBLIC_STAGING_BACKEND ?? 'https://api.staging.ombrel.example';
export const webSiteUrl = process.env.EXPO_PUBLIC_WEB_SITE ?? globalThis.location?.origin ?? '';
/** The app's own origin, because pages of other origins can't notify the app that the user has returned. */
export const returnSiteUrl = globalThis.location?.origin ?? '';
