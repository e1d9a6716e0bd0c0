import { openLink } from '../../../../core/device/openLink';
import { parseShareLink } from '../../../../core/navigation/deepLink';
import { DeepLinks } from '../../../../core/navigation/DeepLinks';
import { locate } from '../../../../dependency_injection/locator';

/** Links to the product web site stay in the app, where it has a page for them. */
export function openMessageLink(address: string) {
  const link = parseShareLink(address);
  if (link && locate(DeepLinks).leadsSomewhere(link)) locate(DeepLinks).open(link);
  else openLink(address);
}
