import type { Authentication } from './authenticateInBrowser';

export const statePrefix = '';

/** Opens the page in a new window. Call this directly in a tap handler, or the browser blocks the window. */
export async function authenticateInBrowser({ address, state }: Authentication): Promise<string | undefined> {
  const popup = window.open(address, '_blank', 'popup,width=500,height=700');
  if (!popup) throw new Error('the browser blocked the new window');
  const channel = new BroadcastChannel('authorization');
  return new Promise((resolve) => {
    let closedChecks = 0;
    // With a Cross-Origin-Opener-Policy, `closed` is true at once. So also wait until this page has the focus again.
    const pollTimer = setInterval(() => {
      closedChecks = popup.closed && document.hasFocus() ? closedChecks + 1 : 0;
      // Check twice: a response may have arrived at the same moment and still be queued.
      if (closedChecks > 1) finish();
    }, 500);
    const finish = (returnedUrl?: string) => {
      clearInterval(pollTimer);
      channel.close();
      popup.close();
      resolve(returnedUrl);
    };
    // All windows of the app receive this message.
    channel.onmessage = ({ data }: MessageEvent<string>) => {
      if (new URL(data).searchParams.get('state') === state) finish(data);
    };
  });
}
