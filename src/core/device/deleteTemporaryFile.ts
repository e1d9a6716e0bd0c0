import { File, Paths } from 'expo-file-system';
import type { PickedMedia } from '../files/PickedFile';
import { logError } from '../logging/logger';

/** Deletes a file that the app has copied. The originals in the gallery are kept. */
export function deleteTemporaryFile({ uri }: Pick<PickedMedia, 'uri'>) {
  if (!uri.startsWith(Paths.cache.uri)) return;
  try {
    const file = new File(uri);
    if (file.exists) file.delete();
  } catch (error) {
    logError(error, 'deleting a file', { report: false });
  }
}
