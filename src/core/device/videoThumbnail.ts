import { ImageManipulator } from 'expo-image-manipulator';
import { getThumbnailAsync } from 'expo-video-thumbnails';
import { deleteTemporaryFile } from './deleteTemporaryFile';

/** Returns a small image of the first frame of a local video. Throws if there is none. */
export async function makeVideoThumbnail(uri: string): Promise<string> {
  const frame = await getThumbnailAsync(uri, { time: 0, quality: 0.75 });
  const image = await ImageManipulator.manipulate(frame.uri, { maxHeight: 180 }).renderAsync();
  const thumbnail = await image.saveAsync({ compress: 0.75 });
  image.release();
  deleteTemporaryFile(frame);
  return thumbnail.uri;
}
