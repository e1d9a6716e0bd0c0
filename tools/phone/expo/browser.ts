import { nativePart } from './part.ts';

export const browser = nativePart({
  host({ request, emit }) {
    /** Somebody goes on as the first account that the page of another service offers. */
    async function allowElsewhere(address: string) {
      const reply = await request(address);
      const [, link = ''] = /href="([^"]+)">Continue as/.exec(await reply.text()) ?? [];
      return new URL(link.replaceAll('&#38;', '&')).search;
    }
    return {
      allowElsewhere,
      open(address: string) {
        const returnAddress = new URL(address).searchParams.get('redirect_uri');
        if (returnAddress)
          allowElsewhere(address).then(
            (search) => emit('url', { url: returnAddress + search }),
            () => {},
          );
      },
    };
  },

  modules: ({ answer, nothing, later }, host) => ({
    ExpoWebBrowser: {
      openBrowserAsync: async (address: string) => {
        host.open(address);
        return { type: 'opened' };
      },
      // Only iPhones have it. On Android the way back is a link to the app.
      openAuthSessionAsync: async (address: string, returnAddress: string) => {
        const search = await answer(host.allowElsewhere(address));
        return { type: 'success', url: returnAddress + search };
      },
      dismissBrowser: nothing,
      warmUpAsync: later,
      coolDownAsync: later,
    },
  }),
});
