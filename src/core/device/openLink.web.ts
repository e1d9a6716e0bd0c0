import { openUrl } from './openUrl';
import { webAddress } from './webAddress';

/** Opens a new tab for a link in a user's text. */
export const openLink = (link: string) => void openUrl(webAddress(link) ?? link);
