import { locate } from '../../dependency_injection/locator';
import { openLink } from '../device/openLink';
import { DeepLinkHandler } from './DeepLinkHandler';
import { leadsSomewhere } from './linkTargets';
import { parseShareLink } from './parseShareLink';

/** A link in what somebody wrote. One to the product web site stays in the app, where it has a page for it. */
export function openWrittenLink(address: string) {
  const link = parseShareLink(address);
  if (link && leadsSomewhere(link)) locate(DeepLinkHandler).open(link);
  else openLink(address);
}
