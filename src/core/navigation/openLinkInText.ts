import { locate } from '../../dependency_injection/locator';
import { openLink } from '../device/openLink';
import { DeepLinkHandler } from './DeepLinkHandler';
import { hasPageForLink } from './linkTargets';
import { parseShareLink } from './parseShareLink';

/** Opens a link in a user's text. A link to the product's web site opens in the app if the app has a page for it. */
export function openLinkInText(address: string) {
  const link = parseShareLink(address);
  if (link && hasPageForLink(link)) locate(DeepLinkHandler).open(link);
  else openLink(address);
}
