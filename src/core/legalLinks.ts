import { openUrl } from './device/openUrl';
import { webSiteUrl } from './environment/hosts';

export const openTermsOfService = () => void openUrl(`${webSiteUrl}/legal/terms-of-service`);
export const openPrivacyPolicy = () => void openUrl(`${webSiteUrl}/legal/privacy-policy`);
