export interface WebPageProps {
  /** The first address. Later changes are ignored, since they would reload the page. */
  address: string;
  /** The label for screen readers. */
  title: string;
  /** In browsers, our own pages keep their origin. Others get none, so that they cannot access the app. */
  isOurs?: boolean;
  /**
   * Text that the page itself sends, not its frames: `(window.ReactNativeWebView ?? parent).postMessage(text, '*')`.
   */
  onMessage?: (text: string) => void;
  /** Whether the visit ends at this address: `onEnd` is then called once. Phones only: browsers hide the address. */
  endsAt?: (address: string) => boolean;
  onEnd?: () => void;
}
