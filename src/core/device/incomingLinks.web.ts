import { webSiteUrl } from '../environment/hosts';

/** In browsers, the path of the page is the link. The web site can have another host than the app. */
export function onIncomingLink(open: (url: string) => void) {
  open(webSiteUrl + window.location.pathname);
}
