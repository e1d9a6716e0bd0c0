import { File, Paths } from 'expo-file-system';
import type { PickedMedia } from '../files/PickedFile';
import { describeVideo } from './describeVideo';
import { dropFile } from './dropFile';
import { preparePicture } from './preparePicture';

/** Brings a picture or video from the web onto the device. */
export async function fetchMedia(url: string, kind: 'image' | 'video', name: string): Promise<PickedMedia> {
  // A name from the web chooses no path.
  const target = new File(Paths.cache, `${Date.now()}${kind === 'video' ? '.mp4' : ''}`);
  const file = await File.downloadFileAsync(url, target);
  if (kind === 'video') return describeVideo(file.uri, name);
  const picture = await preparePicture({ uri: file.uri, fileName: name });
  dropFile(file);
  return picture;
}
