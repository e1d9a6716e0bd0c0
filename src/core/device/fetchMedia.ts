import { File, Paths } from 'expo-file-system';
import type { PickedMedia } from '../files/PickedFile';
import { prepareVideo } from './prepareVideo';
import { deleteTemporaryFile } from './deleteTemporaryFile';
import { preparePicture } from './preparePicture';

/** Downloads a picture or video. */
export async function fetchMedia(url: string, kind: 'image' | 'video', name: string): Promise<PickedMedia> {
  // Never use a name from the web as a path.
  const target = new File(Paths.cache, `${Date.now()}${kind === 'video' ? '.mp4' : ''}`);
  const file = await File.downloadFileAsync(url, target);
  if (kind === 'video') return prepareVideo(file.uri, name);
  const picture = await preparePicture({ uri: file.uri, fileName: name });
  deleteTemporaryFile(file);
  return picture;
}
