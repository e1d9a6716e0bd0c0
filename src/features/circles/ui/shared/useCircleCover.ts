import { useState } from 'react';
import { useImage } from 'ombrel_ui_components/src/assets/useImage';
import { localFileOf } from 'ombrel_ui_components/src/images/localFiles';

/** A circle's own cover, or the default one. `source` is undefined while the default one is loading. */
export function useCircleCover(url: string) {
  const defaultImage = useImage('assets/images/circle_back.webp');
  const [failedSources, setFailedSources] = useState<readonly string[]>([]);
  const defaultCover = defaultImage && 'source' in defaultImage ? defaultImage.source : undefined;
  // A new cover is shown from its local file, because the stored copy may load slowly.
  const ownCover = [localFileOf(url), url].find((source) => source && !failedSources.includes(source));
  return {
    source: ownCover ?? defaultCover,
    onError: () => ownCover && setFailedSources([...failedSources, ownCover]),
  };
}
