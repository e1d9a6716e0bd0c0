import { nativePart } from './part.ts';

export const browser = nativePart({
  host({ request, emit }) {
    /** Signs in with the first account on another service's page. Returns the query string of the redirect. */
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
      // Only exists on iOS. On Android, the service returns to the app through a link.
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
