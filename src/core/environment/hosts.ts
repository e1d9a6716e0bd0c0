/** Where the build says that the back end and the product web site are. */
export const backendUrl = process.env.EXPO_PUBLIC_BACKEND ?? 'https://api.ombrel.example';
export const webSiteUrl = process.env.EXPO_PUBLIC_WEB_SITE ?? 'https://ombrel.example';
/** Where services lead somebody back to whom they have asked. */
export const returnSiteUrl = webSiteUrl;
