import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import type { WebPageProps } from './webPageProps';

/** A web page inside a page of the app. Fills the available space. */
export function WebPage({ address, title, isOurs = false, onMessage }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [first] = useState(address);
  const [isLoading, setIsLoading] = useState(true);
  const tell = useEffectEvent((text: string) => onMessage?.(text));
  useEffect(() => {
    const listen = ({ source, data }: MessageEvent<unknown>) => {
      if (source === frame.current?.contentWindow && typeof data === 'string') tell(data);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);
  return (
    <View style={styles.room}>
      <iframe
        ref={frame}
        src={first}
        title={title}
        sandbox={isOurs ? undefined : 'allow-scripts allow-forms allow-popups'}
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

const styles = StyleSheet.create({
  room: { flex: 1 },
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
