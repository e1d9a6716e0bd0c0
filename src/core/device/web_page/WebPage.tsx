import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { makeDisplayableFailure } from '../../displayableFailure';
import { logError } from '../../logging/logger';
import type { WebPageProps } from './webPageProps';

/** A web page inside a page of the app. Fills the available space. */
export function WebPage({ address, onMessage, endsAt, onEnd }: WebPageProps) {
  const view = useRef<WebView<object>>(null);
  const [source] = useState({ uri: address });
  const [attempt, setAttempt] = useState(1);
  const [isLoading, setIsLoading] = useState(true);
  const hasEnded = useRef(false);

  // Also called for loaded pages, because Android may call `onShouldStartLoadWithRequest` late or never.
  const endVisitAt = (url: string) => {
    if (!endsAt?.(url)) return false;
    if (!hasEnded.current) onEnd?.();
    return (hasEnded.current = true);
  };
  return (
    <View style={styles.container}>
      <WebView<object>
        key={attempt}
        ref={view}
        source={source}
        // Otherwise the library passes other schemes on to the system, and a page could open other apps.
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
          isTopFrame === false || (!endVisitAt(url) && (url.startsWith('https:') || isSameSite(url, address)))
        }
        onNavigationStateChange={({ url }) => void endVisitAt(url)}
        // Android also delivers messages from frames within the page.
        onMessage={({ nativeEvent: { url, data } }) => isSameSite(url, address) && onMessage?.(data)}
        onLoadStart={() => setIsLoading(true)}
        onLoadEnd={() => setIsLoading(false)}
        // Without this handler, the library also logs the address, which may contain a token.
        onError={({ nativeEvent }) =>
          logError(nativeEvent.description, 'opening a web page', { report: false })
        }
        renderError={() => (
          <View style={styles.failure}>
            <CenteredMessage text={makeDisplayableFailure().message} />
          </View>
        )}
        // The system may end the page's process to free up memory.
        onContentProcessDidTerminate={() => view.current?.reload()}
        onRenderProcessGone={() => setAttempt(attempt + 1)}
        style={styles.page}
      />
      {isLoading && (
        <View style={styles.loading}>
          <OmbrelLoader />
        </View>
      )}
    </View>
  );
}

const siteOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase();
const isSameSite = (one: string, other: string) => siteOf(one) !== undefined && siteOf(one) === siteOf(other);

const styles = StyleSheet.create({
  container: { flex: 1 },
  // Without reduced opacity and clipping, Android can crash when the user leaves this page.
  page: { flex: 1, opacity: 0.99, overflow: 'hidden' },
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  failure: { ...StyleSheet.absoluteFill, backgroundColor: '#FFFFFF' },
});
