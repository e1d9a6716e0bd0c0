import { File } from 'expo-file-system';
import type { PickedMedia } from '../files/PickedFile';
import { logError } from '../logging/logger';
import { findMetadata } from './removeVideoMetadata';

/** Returns a video as a file to send. Removes metadata such as the location from the file itself, so pass a copy. */
export async function prepareVideo(uri: string, name?: string | null): Promise<PickedMedia> {
  const ending = uri.slice(uri.lastIndexOf('.') + 1).toLowerCase();
  const type = ending === 'mov' ? 'video/quicktime' : 'video/mp4';
  const file = new File(uri);
  await dropMetadata(file).catch((error) => logError(error, 'removing the metadata of a video'));
  return { name: name || `video.${ending}`, type, size: file.size, source: uri, uri };
}

async function dropMetadata(file: File) {
  const film = file.open();
  try {
    const read = (at: number) => {
      film.offset = at;
      return film.readBytes(16);
    };
    for (const { at, blank } of await findMetadata(read, file.size)) {
      film.offset = at;
      await film.writeBytes(blank);
    }
  } finally {
    film.close();
  }
}
