import { openLink } from '../../../../core/device/openLink';
import { parseShareLink } from '../../../../core/navigation/parseShareLink';
import { DeepLinkHandler } from '../../../../core/navigation/DeepLinkHandler';
import { locate } from '../../../../dependency_injection/locator';

/** Links to the product web site stay in the app, where it has a page for them. */
export function openMessageLink(address: string) {
  const link = parseShareLink(address);
  if (link && locate(DeepLinkHandler).leadsSomewhere(link)) locate(DeepLinkHandler).open(link);
  else openLink(address);
}
