import { File } from 'expo-file-system';
import type { PickedMedia } from '../files/PickedFile';
import { logError } from '../logging/logger';
import { findMetadata } from './removeVideoMetadata';

/** Returns a video as a file to send. Removes metadata such as the location from the file itself, so pass a copy. */
export async function prepareVideo(uri: string, name?: string | null): Promise<PickedMedia> {
  const extension = uri.slice(uri.lastIndexOf('.') + 1).toLowerCase();
  const type = extension === 'mov' ? 'video/quicktime' : 'video/mp4';
  const file = new File(uri);
  await removeMetadata(file).catch((error) => logError(error, 'removing the metadata of a video'));
  return { name: name || `video.${extension}`, type, size: file.size, source: uri, uri };
}

async function removeMetadata(file: File) {
  const handle = file.open();
  try {
    const read = (offset: number) => {
      handle.offset = offset;
      return handle.readBytes(16);
    };
    for (const { offset, blank } of await findMetadata(read, file.size)) {
      handle.offset = offset;
      await handle.writeBytes(blank);
    }
  } finally {
    handle.close();
  }
}
