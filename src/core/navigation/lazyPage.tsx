import { useEffect, useState, type ComponentType } from 'react';
import { textsLoaded } from '../../localization/strings';
import { untilOnline } from '../connectivity/backOnline';
import { network } from '../device/network';
import { splash } from '../device/splash';

/**
 * A page whose code comes when it is first opened. React's `lazy` would hold the page back for 300 ms, and would never
 * ask again for code that failed to come once.
 */
export function lazyPage<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  let loaded: ComponentType<Props> | undefined;

  return function LazyPage(props: Props) {
    const [Page, setPage] = useState(() => loaded);
    useEffect(() => {
      if (Page) return splash.hide();
      // A new language may be on its way too, at the start or after a sign-in.
      Promise.all([waitingForNetwork(load), textsLoaded()]).then(
        ([code]) => setPage(() => (loaded = code.default)),
        // Thrown while drawing, it reaches the frame around the page.
        (error: unknown) =>
          setPage(() => {
            throw error;
          }),
      );
    }, [Page]);
    return Page && <Page {...props} />;
  };
}

/** Offline the page comes with the network, as what it shows would. */
async function waitingForNetwork<Code>(load: () => Promise<Code>): Promise<Code> {
  try {
    return await load();
  } catch (error) {
    if (network.value === 'online') throw error;
    await untilOnline();
    return waitingForNetwork(load);
  }
}
