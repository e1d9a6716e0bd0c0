import { webSiteUrl } from '../environment/hosts';

/** In the browser the address of the page is the link, also where the app and the web site have hosts of their own. */
export function followIncomingLinks(open: (url: string) => void) {
  open(webSiteUrl + window.location.pathname);
}
