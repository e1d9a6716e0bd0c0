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
  onAspectRatio?: (shape: number) => void;
};

const FADE_TIME = 300;
const TRY_AGAIN_AFTER = 1000;

/** Pictures that were shown before. They appear without a fade, so that a list doesn't flicker when scrolled back. */
const seen = new Set<string>();

/** A picture that is loaded from a URL or file. Needs its `uri` as `key`, so that a new picture starts from scratch. */
export function LoadedImage({ uri, label, fit, placeholder, fallback, onAspectRatio }: Props) {
  const log = useUiLog();
  const [known] = useState(seen.has(uri));
  const [state, setState] = useState<'loading' | 'shown'>(known ? 'shown' : 'loading');
  const retries = useReloadKey();
  const [failedTry, setFailedTry] = useState<number>();
  const [failures, setFailures] = useState(0);
  // Most failures affect a single picture while the device is online, so the first one is retried after a moment.
  const triesAgain = failures === 1;
  useEffect(() => {
    if (!triesAgain) return undefined;
    const timer = setTimeout(setFailedTry, TRY_AGAIN_AFTER, undefined);
    return () => clearTimeout(timer);
  }, [triesAgain]);
  const hasFailed = failedTry === retries;
  if (uri === '' || (hasFailed && !triesAgain)) return <PlainView style={styles.fill}>{fallback}</PlainView>;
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
          fadeTime={known ? undefined : FADE_TIME}
          onAspectRatio={onAspectRatio}
          onShown={() => {
            seen.add(uri);
            if (placeholder !== undefined) setTimeout(setState, FADE_TIME, 'shown');
          }}
          onError={(error) => {
            log('a picture could not be loaded', error);
            setFailedTry(retries);
            setFailures((before) => before + 1);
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
