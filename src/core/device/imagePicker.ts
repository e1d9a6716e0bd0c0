import { launchImageLibraryAsync } from 'expo-image-picker';
import type { PickedFile } from '../graphql/prepareVariables';
import { logError } from '../logging/logger';

export interface PickedImage extends PickedFile {
  /** Shows it before it has been uploaded. */
  readonly uri: string;
}

/** Lets people choose pictures with the phone's own picker. Some don't keep to the limit, and some choose none. */
export async function pickImages(atMost: number): Promise<PickedImage[]> {
  try {
    const { assets } = await launchImageLibraryAsync({
      mediaTypes: ['images'],
      allowsMultipleSelection: atMost > 1,
      selectionLimit: atMost,
    });
    return (assets ?? []).map(({ uri, fileName, mimeType, fileSize }) => ({
      name: fileName ?? '',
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
