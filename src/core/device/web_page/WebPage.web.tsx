/*
 * Shows a web page in an iframe and passes on the text messages that it posts to this window. A
 * loader covers the frame until its first load event and isn't shown again for later navigation
 * inside the frame.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import type { WebPageProps } from './webPageProps';

/** A web page inside a page of the app. Fills the available space. */
export function WebPage({ address, title, isOwnPage = false, onMessage }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  // State keeps the address of the first render, so a new `address` prop doesn't change the
  // iframe's `src`.
  const [initialAddress] = useState(address);
  const [isLoading, setIsLoading] = useState(true);
  // Lets the listener, which is added only once, call the `onMessage` of the latest render.
  const reportMessage = useEffectEvent((text: string) => onMessage?.(text));
  useEffect(() => {
    const onWindowMessage = ({ source, data }: MessageEvent<unknown>) => {
      // The window receives messages from other senders too. Comparing `source` with the frame's
      // own window drops those, including messages from frames nested in the page; data that isn't
      // text is ignored.
      if (source === frame.current?.contentWindow && typeof data === 'string') reportMessage(data);
    };
    window.addEventListener('message', onWindowMessage);
    return () => window.removeEventListener('message', onWindowMessage);
  }, []);
  return (
    <View style={styles.container}>
      <iframe
        ref={frame}
        src={initialAddress}
        title={title}
        sandbox={isOwnPage ? undefined : 'allow-scripts allow-forms allow-popups'}
        referrerPolicy="no-referrer"
        onLoad={() => setIsLoading(false)}
        style={{ flex: 1, width: '100%', border: 0 }}
      />
      {isLoading && (
        <View style={styles.loading}>
          <OmbrelLoader />
        </View>
      )}
    </View>
  );
}

/**
 * The loader lies above the frame, and without `pointerEvents: 'none'` it would block clicks on a
 * page that is still loading.
 */
const styles = StyleSheet.create({
  container: { flex: 1 },
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
