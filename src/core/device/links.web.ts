/** In the browser the address of the page is the link. */
export function followIncomingLinks(open: (url: string) => void) {
  open(window.location.href);
}
