import { defineModules } from './defineModules.ts';

export const browser = defineModules({
  host({ request, emit }) {
    /** Signs in with the first account on another service's page. Returns the query string of the redirect. */
    async function signInOnPage(address: string) {
      const page = await request(address);
      const [, link = ''] = /href="([^"]+)">Continue as/.exec(await page.text()) ?? [];
      return new URL(link.replaceAll('&#38;', '&')).search;
    }
    return {
      signInOnPage,
      open(address: string) {
        const returnAddress = new URL(address).searchParams.get('redirect_uri');
        if (returnAddress)
          signInOnPage(address).then(
            (search) => emit('url', { url: returnAddress + search }),
            () => {},
          );
      },
    };
  },

  modules: ({ toAppPromise, noop, asyncNoop }, host) => ({
    ExpoWebBrowser: {
      openBrowserAsync: async (address: string) => {
        host.open(address);
        return { type: 'opened' };
      },
      // Only exists on iOS. On Android, the service returns to the app through a link.
      openAuthSessionAsync: async (address: string, returnAddress: string) => {
        const search = await toAppPromise(host.signInOnPage(address));
        return { type: 'success', url: returnAddress + search };
      },
      dismissBrowser: noop,
      warmUpAsync: asyncNoop,
      coolDownAsync: asyncNoop,
    },
  }),
});
