import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { waitForTexts } from '../../localization/strings';
import { waitUntilOnline } from '../connectivity/backOnline';
import { network } from '../device/network';
import { reloadApp } from '../device/reloadApp';
import { splash } from '../device/splash';
import { delay } from '../delay';

type Load<Page> = () => Promise<{ default: Page }>;

/** The loaded pages, by the function that loads them. */
const loadedPages = new WeakMap<Load<unknown>, unknown>();

/** The functions whose last call failed although the device was online. */
const failedLoads = new WeakSet<Load<unknown>>();

/** Loads a page's code in advance, so that the page opens without delay. */
export async function preloadPage(load: Load<unknown>) {
  loadedPages.set(load, (await load()).default);
}

/**
 * A page whose code is loaded when it is first opened. React's `lazy` would delay the page by 300 ms, and would never
 * retry a failed load. `bar` is shown above the loader.
 */
export function lazyPage<Props extends object>(load: Load<ComponentType<Props>>, bar?: ReactNode) {
  return function LazyPage(props: Props) {
    const [Page, setPage] = useState(() => loadedPages.get(load) as ComponentType<Props> | undefined);
    useEffect(() => {
      if (Page) return splash.hide();
      // The texts of another language may be loading too, at the app start or after a sign-in.
      Promise.all([loadWhenOnline(() => preloadPage(load)), waitForTexts()]).then(
        () => setPage(() => loadedPages.get(load) as ComponentType<Props>),
        // Throw the error while rendering, so that `PageErrorBoundary` catches it.
        (error: unknown) => {
          // After a second failure, assume that a newer version of the app has replaced the code. Drafts survive.
          if (failedLoads.has(load)) reloadApp();
          failedLoads.add(load);
          setPage(() => {
            throw error;
          });
        },
      );
    }, [Page]);
    return Page ? <Page {...props} /> : <DelayedLoader bar={bar} />;
  };
}

/** Shows a loader after 500 ms. Most pages load faster. */
function DelayedLoader({ bar }: { bar: ReactNode }) {
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsSlow(true), 500);
    return () => clearTimeout(timer);
  }, []);
  return (
    isSlow && (
      <>
        {bar}
        <View style={styles.middle}>
          <OmbrelLoader />
        </View>
      </>
    )
  );
}

const triesAfterReconnect = 3;

/**
 * Waits for the network if offline, like the page's own requests. Retries, since the first requests after that may
 * fail.
 */
async function loadWhenOnline(load: () => Promise<void>, tries = isOffline() ? triesAfterReconnect : 1) {
  try {
    await load();
  } catch (error) {
    if (isOffline()) {
      await waitUntilOnline();
      return loadWhenOnline(load, triesAfterReconnect);
    }
    if (tries === 1) throw error;
    await delay(1000);
    return loadWhenOnline(load, tries - 1);
  }
}

const isOffline = () => network.value === 'offline';

const styles = StyleSheet.create({
  middle: { flexGrow: 1, justifyContent: 'center', alignItems: 'center', padding: 24 },
});
