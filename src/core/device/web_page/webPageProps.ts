export interface WebPageProps {
  /** The first address. Later changes are ignored, since they would reload the page. */
  address: string;
  /** The label for screen readers. */
  title: string;
  /** In browsers, our own pages keep their origin. Others get none, so that they cannot access the app. */
  isOwnPage?: boolean;
  /**
   * Called with text that the page sends with `(window.ReactNativeWebView ?? parent).postMessage(text, '*')`. Ignores
   * the frames inside the page.
   */
  onMessage?: (text: string) => void;
  /**
   * Returns true for the address that ends the visit: `onEnd` is then called once. Phones only: browsers hide the
   * address.
   */
  endsAt?: (address: string) => boolean;
  onEnd?: () => void;
}
