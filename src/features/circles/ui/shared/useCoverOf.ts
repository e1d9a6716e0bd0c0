import { useState } from 'react';
import { useImage } from 'ombrel_ui_components/src/assets/useImage';

/** A circle's own cover, or the default one. `source` is undefined while the default one is loading. */
export function useCoverOf(url: string) {
  const image = useImage('assets/images/circle_back.webp');
  const [missing, setMissing] = useState('');
  const common = image && 'source' in image ? image.source : undefined;
  return { source: url !== '' && url !== missing ? url : common, onError: () => setMissing(url) };
}
