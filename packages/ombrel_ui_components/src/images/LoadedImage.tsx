import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { useUiLog, useReloadKey } from '../OmbrelUiProvider';
import { Picture, type PictureFit } from './Picture';

type Props = {
  uri: string;
  label: string;
  fit: PictureFit;
  placeholder: ReactNode;
  fallback: ReactNode;
  onAspectRatio?: (aspectRatio: number) => void;
};

const FADE_TIME = 300;
const RETRY_DELAY = 1000;

/** Pictures that were shown before. They appear without a fade, so that a list doesn't flicker when scrolled back. */
const shownUris = new Set<string>();

/** A picture that is loaded from a URL or file. Needs its `uri` as `key`, so that a new picture starts from scratch. */
export function LoadedImage({ uri, label, fit, placeholder, fallback, onAspectRatio }: Props) {
  const log = useUiLog();
  const [wasShownBefore] = useState(shownUris.has(uri));
  const [state, setState] = useState<'loading' | 'shown'>(wasShownBefore ? 'shown' : 'loading');
  const reloadKey = useReloadKey();
  const [failedReloadKey, setFailedReloadKey] = useState<number>();
  const [failureCount, setFailureCount] = useState(0);
  // Most failures affect a single picture while the device is online, so the first one is retried after a moment.
  const willRetry = failureCount === 1;
  useEffect(() => {
    if (!willRetry) return undefined;
    const timer = setTimeout(setFailedReloadKey, RETRY_DELAY, undefined);
    return () => clearTimeout(timer);
  }, [willRetry]);
  const hasFailed = failedReloadKey === reloadKey;
  if (uri === '' || (hasFailed && !willRetry)) return <PlainView style={styles.fill}>{fallback}</PlainView>;
  return (
    <>
      {state === 'loading' && placeholder !== undefined && (
        <PlainView style={styles.fill}>{placeholder}</PlainView>
      )}
      {!hasFailed && (
        <Picture
          source={uri}
          label={label}
          fit={fit}
          fadeTime={wasShownBefore ? undefined : FADE_TIME}
          onAspectRatio={onAspectRatio}
          onShown={() => {
            shownUris.add(uri);
            if (placeholder !== undefined) setTimeout(setState, FADE_TIME, 'shown');
          }}
          onError={(error) => {
            log('a picture could not be loaded', error);
            setFailedReloadKey(reloadKey);
            setFailureCount((count) => count + 1);
          }}
          style={styles.picture}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  fill: StyleSheet.absoluteFill,
  picture: { position: 'absolute', width: '100%', height: '100%' },
});
