import type { Authentication } from './authenticateInBrowser';

export const statePrefix = '';

/** Opens it in a window of its own; to be called within the tap, or the browser refuses. */
export async function authenticateInBrowser({ address, state }: Authentication): Promise<string | undefined> {
  const opened = window.open(address, '_blank', 'popup,width=500,height=700');
  if (!opened) throw new Error('the browser opened no window');
  const channel = new BroadcastChannel('authorization');
  return new Promise((settle) => {
    let closedFor = 0;
    // A service may cut the tie between the windows. Then it seems closed at once, so whoever closed it is also back here.
    const look = setInterval(() => {
      closedFor = opened.closed && document.hasFocus() ? closedFor + 1 : 0;
      // An answer may have come in the same moment and wait behind this look.
      if (closedFor > 1) end();
    }, 500);
    const end = (returned?: string) => {
      clearInterval(look);
      channel.close();
      opened.close();
      settle(returned);
    };
    // Every window of the app hears of it.
    channel.onmessage = ({ data }: MessageEvent<string>) => {
      if (new URL(data).searchParams.get('state') === state) end(data);
    };
  });
}
