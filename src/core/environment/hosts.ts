/** Where the build says that the back ends and the product web site are. `backendUrl` tells which one counts. */
export const productionUrl = process.env.EXPO_PUBLIC_BACKEND ?? 'https://api.ombrel.example';
export const stagingUrl = process.env.EXPO_PUBLIC_STAGING_BACKEND ?? 'https://api.staging.ombrel.example';
export const webSiteUrl = process.env.EXPO_PUBLIC_WEB_SITE ?? 'https://ombrel.example';
/** Where services lead somebody back to whom they have asked. */
export const returnSiteUrl = webSiteUrl;
