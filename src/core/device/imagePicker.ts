import {
  launchCameraAsync,
  launchImageLibraryAsync,
  VideoExportPreset,
  type ImagePickerAsset,
  type ImagePickerResult,
} from 'expo-image-picker';
import { unreadableFile, type PickedImage, type PickedMedia } from '../files/PickedFile';
import { logError } from '../logging/logger';
import { describeVideo } from './describeVideo';
import { isPicking } from './isPicking';
import { preparePicture } from './preparePicture';

/** Lets people choose pictures with the phone's own picker. Some don't keep to the limit, and some choose none. */
export const pickImages = (atMost: number): Promise<PickedImage[]> =>
  pick(() =>
    launchImageLibraryAsync({
      mediaTypes: ['images'],
      allowsMultipleSelection: atMost > 1,
      selectionLimit: atMost,
    }),
  );

/** None, or one. */
export const pickVideo = (): Promise<PickedMedia[]> =>
  pick(() => launchImageLibraryAsync({ mediaTypes: ['videos'], ...playable }));

/** Opens the phone's own camera. None, or one. It needs the permission for the camera first. */
export const takeWithCamera = (kind: 'image' | 'video'): Promise<PickedMedia[]> =>
  pick(() => launchCameraAsync({ mediaTypes: [`${kind}s`], ...playable }));

/** iPhones film in a way that many browsers can't play. */
const playable = { videoExportPreset: VideoExportPreset.H264_1920x1080 };

/** One at a time: a second picker would answer in the name of the first. */
async function pick(open: () => Promise<ImagePickerResult>): Promise<PickedMedia[]> {
  if (isPicking.value) return [];
  isPicking.publish(true);
  try {
    const { assets } = await open();
    const picked = [];
    // One after the other: two large ones at once can end the app.
    for (const asset of assets ?? []) picked.push(await prepare(asset));
    return picked;
  } catch (error) {
    logError(error, 'choosing pictures', { report: false });
    return [];
  } finally {
    isPicking.publish(false);
  }
}

async function prepare(asset: ImagePickerAsset): Promise<PickedMedia> {
  try {
    return await (asset.type === 'video' ? describeVideo(asset.uri, asset.fileName) : preparePicture(asset));
  } catch (error) {
    logError(error, 'preparing what was chosen', { report: false });
    return unreadableFile(asset.fileName ?? '');
  }
}
