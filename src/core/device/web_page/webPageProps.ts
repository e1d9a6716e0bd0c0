export interface WebPageProps {
  /** Where it begins; a later change is ignored, since it would load the page anew. */
  address: string;
  /** What screen readers call it. */
  title: string;
  /** A page of ours keeps its own origin in the browser. Any other gets none there, and reaches nothing of the app. */
  isOurs?: boolean;
  /** Text that the page itself sends, and no frame in it: `(window.ReactNativeWebView ?? parent).postMessage(text, '*')`. */
  onMessage?: (text: string) => void;
  /** Phones alone know where a page leads. At such an address it ends, once. */
  endsAt?: (address: string) => boolean;
  onEnd?: () => void;
}
