import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { textsLoaded } from '../../localization/strings';
import { untilOnline } from '../connectivity/backOnline';
import { network } from '../device/network';
import { reloadApp } from '../device/reloadApp';
import { splash } from '../device/splash';
import { passed } from '../passed';

type Load<Page> = () => Promise<{ default: Page }>;

/** The pages whose code is there, by what fetches it. */
const come = new WeakMap<Load<unknown>, unknown>();

/** Those whose code didn't come when it was last asked for, though there was a network. */
const missing = new WeakSet<Load<unknown>>();

/** Fetches a page's code before it is opened, so that it stands at once. */
export async function prepare(load: Load<unknown>) {
  come.set(load, (await load()).default);
}

/**
 * A page whose code comes when it is first opened. React's `lazy` would hold the page back for 300 ms, and would never
 * ask again for code that failed to come once. While one waits for it `bar` stands above the loader.
 */
export function lazyPage<Props extends object>(load: Load<ComponentType<Props>>, bar?: ReactNode) {
  return function LazyPage(props: Props) {
    const [Page, setPage] = useState(() => come.get(load) as ComponentType<Props> | undefined);
    useEffect(() => {
      if (Page) return splash.hide();
      // A new language may be on its way too, at the start or after a sign-in.
      Promise.all([waitingForNetwork(() => prepare(load)), textsLoaded()]).then(
        () => setPage(() => come.get(load) as ComponentType<Props>),
        // Thrown while drawing, it reaches the frame around the page.
        (error: unknown) => {
          // Missed again, it is gone: a later version of the app has taken its place. What is half written is kept.
          if (missing.has(load)) reloadApp();
          missing.add(load);
          setPage(() => {
            throw error;
          });
        },
      );
    }, [Page]);
    return Page ? <Page {...props} /> : <OnItsWay bar={bar} />;
  };
}

/** Most pages come before one would see that they are loading. */
function OnItsWay({ bar }: { bar: ReactNode }) {
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    const waited = setTimeout(() => setIsSlow(true), 500);
    return () => clearTimeout(waited);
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

const triesOnNewLine = 3;

/** Offline the page comes with the network, as what it shows would. One that is just back may lose what is asked first. */
async function waitingForNetwork(load: () => Promise<void>, tries = isOffline() ? triesOnNewLine : 1) {
  try {
    await load();
  } catch (error) {
    if (isOffline()) {
      await untilOnline();
      return waitingForNetwork(load, triesOnNewLine);
    }
    if (tries === 1) throw error;
    await passed(1000);
    return waitingForNetwork(load, tries - 1);
  }
}

const isOffline = () => network.value === 'offline';

const styles = StyleSheet.create({
  middle: { flexGrow: 1, justifyContent: 'center', alignItems: 'center', padding: 24 },
});
