import { launchImageLibraryAsync } from 'expo-image-picker';
import { logError } from '../logging/logger';

export interface PickedFile {
  readonly name: string;
  readonly type: string;
  /** In bytes. */
  readonly size: number;
  /** A File or Blob in the browser, an address of a local file on phones. */
  readonly source: Blob | string;
}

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
