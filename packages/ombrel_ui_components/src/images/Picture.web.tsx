import { useState } from 'react';
import { unstable_createElement as createElement } from 'react-native-web';
import { defaultViewStyle } from '../layout/PlainView.web';
import type { Picture as OnPhones } from './Picture';

/** Renders a single element, because lists are full of pictures. */
export const Picture: typeof OnPhones = (props) => {
  const { source, label = '', fit = 'cover', fadeTime, blur, onAspectRatio, onShown, onError, style } = props;
  const src = urlOf(source);
  const [isShown, setIsShown] = useState(!fadeTime);
  const fadeStyle = fadeTime && { opacity: isShown ? 1 : 0, transition: `opacity ${fadeTime}ms linear` };
  const [hasFailed, setHasFailed] = useState(false);
  return createElement('img', {
    src,
    alt: label,
    onLoad({ currentTarget: { naturalWidth, naturalHeight } }: { currentTarget: HTMLImageElement }) {
      setHasFailed(false);
      setIsShown(true);
      // An SVG may have no size of its own.
      if (naturalHeight > 0) onAspectRatio?.(naturalWidth / naturalHeight);
      onShown?.();
    },
    onError: () => {
      // Browsers would show a broken-image icon.
      setHasFailed(true);
      onError?.(`${src} doesn't load`);
    },
    style: [
      defaultViewStyle,
      { objectFit: fit },
      blur && { filter: `blur(${blur}px)` },
      fadeStyle,
      style,
      hasFailed && { opacity: 0 },
    ],
  });
};

/** In browser builds, a bundled picture is an object with its URL. On phones, it is a number. */
const urlOf = (source: string | number | { uri: string }) =>
  typeof source === 'object' ? source.uri : source;
