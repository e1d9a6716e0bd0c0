import { useState } from 'react';
import { useImage } from 'ombrel_ui_components/src/assets/useImage';

/** A circle's own cover, or the default one. `source` is undefined while the default one is loading. */
export function useCircleCover(url: string) {
  const defaultImage = useImage('assets/images/circle_back.webp');
  const [failedUrl, setFailedUrl] = useState('');
  const defaultCover = defaultImage && 'source' in defaultImage ? defaultImage.source : undefined;
  return { source: url !== '' && url !== failedUrl ? url : defaultCover, onError: () => setFailedUrl(url) };
}
