/** The exported app uses the server that it was loaded from. During development, the back end is a separate server. */
export const productionUrl = process.env.EXPO_PUBLIC_BACKEND ?? globalThis.location?.origin ?? '';
export const stagingUrl = process.env.EXPO_PUBLIC_STAGING_BACKEND ?? 'https://api.staging.ombrel.example';
export const webSiteUrl = process.env.EXPO_PUBLIC_WEB_SITE ?? globalThis.location?.origin ?? '';
/**
 * External services redirect to this site after the user has signed in there. It has the app's own origin, because
 * other pages can't notify the app.
 */
export const signInRedirectBaseUrl = globalThis.location?.origin ?? '';
