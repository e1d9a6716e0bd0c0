import { launchImageLibraryAsync } from 'expo-image-picker';
import type { PickedImage } from '../files/PickedFile';
import { logError } from '../logging/logger';

/** Lets people choose pictures with the phone's own picker. Some don't keep to the limit, and some choose none. */
export async function pickImages(atMost: number): Promise<PickedImage[]> {
  try {
    const { assets } = await launchImageLibraryAsync({
      mediaTypes: ['images'],
      allowsMultipleSelection: atMost > 1,
      selectionLimit: atMost,
    });
    return (assets ?? []).map(({ uri, fileName, mimeType, fileSize }) => ({
      // Without access to the library iPhones keep the name to themselves.
      name: fileName || uri.slice(uri.lastIndexOf('/') + 1),
      type: mimeType ?? 'image/jpeg',
      size: fileSize ?? 0,
      source: uri,
      uri,
    }));
  } catch (error) {
    logError(error, 'choosing pictures', { report: false });
    return [];
  }
}
