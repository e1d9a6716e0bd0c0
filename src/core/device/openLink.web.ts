import { openUrl } from './openUrl';
import { webAddress } from './webAddress';

/** Opens a link that a person wrote, beside the app. */
export const openLink = (link: string) => void openUrl(webAddress(link) ?? link);
