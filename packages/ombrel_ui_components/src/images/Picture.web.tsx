import { useState } from 'react';
import { unstable_createElement as createElement } from 'react-native-web';
import { defaultViewStyle } from '../layout/PlainView.web';
import type { Picture as OnPhones } from './Picture';

/** Renders a single element, because lists are full of pictures. */
export const Picture: typeof OnPhones = (props) => {
  const { source, label = '', fit = 'cover', fadeTime, blur, onAspectRatio, onShown, onError, style } = props;
  const src = addressOf(source);
  const [isShown, setIsShown] = useState(!fadeTime);
  const fading = fadeTime && { opacity: isShown ? 1 : 0, transition: `opacity ${fadeTime}ms linear` };
  const [isMissing, setIsMissing] = useState(false);
  return createElement('img', {
    src,
    alt: label,
    onLoad({ currentTarget: { naturalWidth, naturalHeight } }: { currentTarget: HTMLImageElement }) {
      setIsMissing(false);
      setIsShown(true);
      // An SVG may have no size of its own.
      if (naturalHeight > 0) onAspectRatio?.(naturalWidth / naturalHeight);
      onShown?.();
    },
    onError: () => {
      // Browsers would show a broken-image icon.
      setIsMissing(true);
      onError?.(`${src} doesn't load`);
    },
    style: [
      defaultViewStyle,
      { objectFit: fit },
      blur && { filter: `blur(${blur}px)` },
      fading,
      style,
      isMissing && { opacity: 0 },
    ],
  });
};

/** Bundled pictures are URLs in browser builds, and numbers on phones. */
const addressOf = (source: string | number | { uri: string }) =>
  typeof source === 'object' ? source.uri : source;
