import { File, Paths } from 'expo-file-system';
import type { PickedMedia } from '../files/PickedFile';
import { logError } from '../logging/logger';

/** Deletes a copy that the app has made. Addresses of the gallery name the person's own pictures, which stay. */
export function dropFile({ uri }: Pick<PickedMedia, 'uri'>) {
  if (!uri.startsWith(Paths.cache.uri)) return;
  try {
    const file = new File(uri);
    if (file.exists) file.delete();
  } catch (error) {
    logError(error, 'deleting a file', { report: false });
  }
}
