import {
  launchCameraAsync,
  launchImageLibraryAsync,
  VideoExportPreset,
  type ImagePickerAsset,
  type ImagePickerResult,
} from 'expo-image-picker';
import { unreadableFile, type PickedImage, type PickedMedia } from '../files/PickedFile';
import { logError } from '../logging/logger';
import { prepareVideo } from './prepareVideo';
import { isPickingFiles } from './isPickingFiles';
import { preparePicture } from './preparePicture';

/** Opens the phone's picture picker. Some pickers ignore the limit. Returns an empty list if the user cancels. */
export const pickImages = (limit: number): Promise<PickedImage[]> =>
  openPicker(() =>
    launchImageLibraryAsync({
      mediaTypes: ['images'],
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
    }),
  );

/** Returns at most one video. */
export const pickVideo = (): Promise<PickedMedia[]> =>
  openPicker(() => launchImageLibraryAsync({ mediaTypes: ['videos'], ...playableFormat }));

/** Opens the phone's camera app, which requires the camera permission. Returns at most one file. */
export const takeWithCamera = (kind: 'image' | 'video'): Promise<PickedMedia[]> =>
  openPicker(() => launchCameraAsync({ mediaTypes: [`${kind}s`], ...playableFormat }));

/** By default, iPhones record in a format that many browsers cannot play. */
const playableFormat = { videoExportPreset: VideoExportPreset.H264_1920x1080 };

/** One picker at a time: with two, the first call could receive the result of the second. */
async function openPicker(launch: () => Promise<ImagePickerResult>): Promise<PickedMedia[]> {
  if (isPickingFiles.value) return [];
  isPickingFiles.publish(true);
  try {
    const { assets } = await launch();
    const picked = [];
    // One after the other: two large pictures at once can crash the app.
    for (const asset of assets ?? []) picked.push(await prepare(asset));
    return picked;
  } catch (error) {
    logError(error, 'choosing pictures', { report: false });
    return [];
  } finally {
    isPickingFiles.publish(false);
  }
}

async function prepare(asset: ImagePickerAsset): Promise<PickedMedia> {
  try {
    return await (asset.type === 'video' ? prepareVideo(asset.uri, asset.fileName) : preparePicture(asset));
  } catch (error) {
    logError(error, 'preparing a chosen file', { report: false });
    return unreadableFile(asset.fileName ?? '');
  }
}
