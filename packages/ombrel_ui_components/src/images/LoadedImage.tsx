import { Image, type ImageContentFit } from 'expo-image';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUiLog, useUiRetries } from '../OmbrelUiProvider';

type Props = {
  uri: string;
  label: string;
  fit: ImageContentFit;
  placeholder: ReactNode;
  fallback: ReactNode;
};

const FADE_TIME = 300;

/** Pictures that have been on the screen come back at once, so that a list doesn't flicker on the way up. */
const seen = new Set<string>();

/** A picture that has to come from somewhere. Needs a `key` of its address: each one begins anew. */
export function LoadedImage({ uri, label, fit, placeholder, fallback }: Props) {
  const log = useUiLog();
  const [known] = useState(seen.has(uri));
  const [state, setState] = useState<'loading' | 'shown'>(known ? 'shown' : 'loading');
  const retries = useUiRetries();
  const [failedTry, setFailedTry] = useState<number>();
  if (uri === '' || failedTry === retries) return <View style={styles.fill}>{fallback}</View>;
  return (
    <>
      {state === 'loading' && placeholder !== undefined && <View style={styles.fill}>{placeholder}</View>}
      <Image
        source={uri}
        // In browsers expo-image forgets `alt`.
        accessibilityLabel={label}
        contentFit={fit}
        transition={known ? null : FADE_TIME}
        onDisplay={() => {
          seen.add(uri);
          if (placeholder !== undefined) setTimeout(setState, FADE_TIME, 'shown');
        }}
        onError={({ error }) => {
          log('a picture could not be loaded', error);
          setFailedTry(retries);
        }}
        style={styles.fill}
      />
    </>
  );
}

const styles = StyleSheet.create({ fill: StyleSheet.absoluteFill });
