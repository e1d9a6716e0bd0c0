import { File } from 'expo-file-system';
import type { PickedMedia } from '../files/PickedFile';

/** Of a local file. */
export function describeVideo(uri: string, name?: string | null): PickedMedia {
  const ending = uri.slice(uri.lastIndexOf('.') + 1).toLowerCase();
  const type = ending === 'mov' ? 'video/quicktime' : 'video/mp4';
  return { name: name || `video.${ending}`, type, size: new File(uri).size, source: uri, uri };
}
