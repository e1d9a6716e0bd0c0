import { useEffect, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { textsLoaded } from '../../localization/strings';
import { untilOnline } from '../connectivity/backOnline';
import { network } from '../device/network';
import { splash } from '../device/splash';
import { passed } from '../passed';

/** A page's code can't be had, though there is a network. */
export class MissingCode extends Error {}

type Load<Page> = () => Promise<{ default: Page }>;

/** The pages whose code is there, by what fetches it. */
const come = new WeakMap<Load<unknown>, unknown>();

/** Fetches a page's code before it is opened, so that it stands at once. */
export async function prepare(load: Load<unknown>) {
  come.set(load, (await load()).default);
}

/**
 * A page whose code comes when it is first opened. React's `lazy` would hold the page back for 300 ms, and would never
 * ask again for code that failed to come once.
 */
export function lazyPage<Props extends object>(load: Load<ComponentType<Props>>) {
  return function LazyPage(props: Props) {
    const [Page, setPage] = useState(() => come.get(load) as ComponentType<Props> | undefined);
    useEffect(() => {
      if (Page) return splash.hide();
      // A new language may be on its way too, at the start or after a sign-in.
      Promise.all([waitingForNetwork(() => prepare(load)), textsLoaded()]).then(
        () => setPage(() => come.get(load) as ComponentType<Props>),
        // Thrown while drawing, it reaches the frame around the page.
        (error: unknown) =>
          setPage(() => {
            throw error;
          }),
      );
    }, [Page]);
    return Page ? <Page {...props} /> : <OnItsWay />;
  };
}

/** Most pages come before one would see that they are loading. */
function OnItsWay() {
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    const waited = setTimeout(() => setIsSlow(true), 500);
    return () => clearTimeout(waited);
  }, []);
  return (
    isSlow && (
      <View style={styles.middle}>
        <OmbrelLoader />
      </View>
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
    if (tries === 1) throw new MissingCode('the code of a page did not come', { cause: error });
    await passed(1000);
    return waitingForNetwork(load, tries - 1);
  }
}

const isOffline = () => network.value === 'offline';

const styles = StyleSheet.create({
  middle: { flexGrow: 1, justifyContent: 'center', alignItems: 'center', padding: 24 },
});
