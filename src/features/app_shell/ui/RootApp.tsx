import { NavigationContainer } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { OmbrelUiProvider } from 'ombrel_ui_components/src/OmbrelUiProvider';
import { onBackOnline } from '../../../core/connectivity/backOnline';
import { ConnectivityMonitor } from '../../../core/connectivity/ConnectivityMonitor';
import { onIncomingLink } from '../../../core/device/incomingLinks';
import { logError } from '../../../core/logging/logger';
import { appRuns } from '../../../core/navigation/appRuns';
import { updateBrowserHistory } from '../../../core/navigation/browserHistory';
import { parseShareLink } from '../../../core/navigation/parseShareLink';
import { DeepLinkHandler } from '../../../core/navigation/DeepLinkHandler';
import { navigationRef, settleClosedPages } from '../../../core/navigation/navigation';
import { createPageStack } from '../../../core/navigation/createPageStack';
import { reportPageInFront } from '../../../core/navigation/reportPageInFront';
import { BelowBanner } from '../../../core/overlays/ConnectivityBanner';
import { OverlayHost } from '../../../core/overlays/OverlayHost';
import { HiddenBehindSheets } from '../../../core/overlays/HiddenBehindSheets';
import { useStore } from '../../../core/state/useStore';
import { locate } from '../../../dependency_injection/locator';
import { useStrings } from '../../../localization/strings';
import { GestureRoot } from './GestureRoot';
import { StartupPage } from './StartupPage';

const Pages = createPageStack(StartupPage);

/** Loaded on demand, because the app start doesn't need it. */
const showEndOfListToast = async () =>
  (await import('../../../core/lists/showEndOfListToast')).showEndOfListToast();

/** The root view: all pages in one stack, with the overlays above them. */
export function RootApp() {
  const texts = useStrings();
  const { number } = useStore(appRuns);
  const [reconnectCount, setReconnectCount] = useState(0);
  useEffect(() => onBackOnline(() => setReconnectCount((count) => count + 1)), []);
  useEffect(() => {
    onIncomingLink((url) => {
      const link = parseShareLink(url);
      if (link) locate(DeepLinkHandler).open(link);
    });
    return locate(ConnectivityMonitor).start();
  }, []);
  return (
    <GestureRoot style={styles.root}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <OmbrelUiProvider
          texts={texts}
          log={(text, error) => logError(error, text)}
          reloadKey={reconnectCount}
          onListEnd={() => void showEndOfListToast()}
        >
          <HiddenBehindSheets>
            <NavigationContainer
              key={number}
              ref={navigationRef}
              // Otherwise the browser tab would show internal page names such as "CircleDetails".
              documentTitle={{ enabled: false }}
              onStateChange={() => {
                settleClosedPages();
                reportPageInFront();
                updateBrowserHistory();
              }}
            >
              <BelowBanner>
                <Pages />
              </BelowBanner>
            </NavigationContainer>
          </HiddenBehindSheets>
          <OverlayHost />
        </OmbrelUiProvider>
      </SafeAreaProvider>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
