import { openUrl } from './openUrl';
import { webAddress } from './webAddress';

/** Opens a link that leads out of the app, in a new tab. */
export const openLink = (link: string) => void openUrl(webAddress(link) ?? link);
