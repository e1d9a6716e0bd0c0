import { addEventListener, getInitialURL } from 'expo-linking';

/** Links that start the app or reach it while it runs. Each is handed over by itself. */
export function followIncomingLinks(open: (url: string) => void) {
  void getInitialURL().then((url) => url && open(url));
  addEventListener('url', ({ url }) => open(url));
}
