/** Addresses of the back ends and the product web site, set at build time. `backendUrl` returns the back end in use. */
export const productionUrl = process.env.EXPO_PUBLIC_BACKEND ?? 'https://api.ombrel.example';
export const stagingUrl = process.env.EXPO_PUBLIC_STAGING_BACKEND ?? 'https://api.staging.ombrel.example';
export const webSiteUrl = process.env.EXPO_PUBLIC_WEB_SITE ?? 'https://ombrel.example';
/** External services redirect to this site after the user has signed in there. */
export const signInRedirectBaseUrl = webSiteUrl;
