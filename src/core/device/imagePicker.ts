import { launchImageLibraryAsync } from 'expo-image-picker';
import type { PickedImage } from '../files/PickedFile';
import { logError } from '../logging/logger';
import { preparePicture } from './preparePicture';

/** Lets people choose pictures with the phone's own picker. Some don't keep to the limit, and some choose none. */
export async function pickImages(atMost: number): Promise<PickedImage[]> {
  try {
    const { assets } = await launchImageLibraryAsync({
      mediaTypes: ['images'],
      allowsMultipleSelection: atMost > 1,
      selectionLimit: atMost,
    });
    const images = [];
    // One after the other: two large ones at once can end the app.
    for (const asset of assets ?? []) images.push(await preparePicture(asset));
    return images;
  } catch (error) {
    logError(error, 'choosing pictures', { report: false });
    return [];
  }
}
