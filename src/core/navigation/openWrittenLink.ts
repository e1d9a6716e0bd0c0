import { locate } from '../../dependency_injection/locator';
import { openLink } from '../device/openLink';
import { DeepLinkHandler } from './DeepLinkHandler';
import { leadsSomewhere } from './linkTargets';
import { parseShareLink } from './parseShareLink';

/** Opens a link in a user's text. A link to the product's web site opens in the app if the app has a page for it. */
export function openWrittenLink(address: string) {
  const link = parseShareLink(address);
  if (link && leadsSomewhere(link)) locate(DeepLinkHandler).open(link);
  else openLink(address);
}
