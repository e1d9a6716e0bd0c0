import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import type { PickedImage } from '../files/PickedFile';

interface SystemPicture {
  readonly uri: string;
  readonly fileName?: string | null;
  readonly mimeType?: string;
}

const keptFormats: Record<string, string> = { 'image/gif': 'gif', 'image/png': 'png', 'image/webp': 'webp' };

/** Removes metadata such as the location, and converts formats that not every browser can show, such as HEIC. */
export async function preparePicture({ uri, fileName, mimeType = '' }: SystemPicture): Promise<PickedImage> {
  const type = mimeType in keptFormats ? mimeType : 'image/jpeg';
  // Encoding these again would remove the animation.
  const source = type === 'image/gif' || type === 'image/webp' ? uri : await encodeAgain(uri, type);
  // Without access to the photo library, iPhones do not provide the name.
  const name = (fileName || uri.slice(uri.lastIndexOf('/') + 1)).replace(/\.\w+$/, '');
  return {
    name: `${name}.${keptFormats[type] ?? 'jpg'}`,
    type,
    size: new File(source).size,
    source,
    uri: source,
  };
}

async function encodeAgain(uri: string, type: string): Promise<string> {
  const context = ImageManipulator.manipulate(uri, { maxWidth: 4096, maxHeight: 4096 });
  const image = await context.renderAsync();
  const format = type === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG;
  const file = await image.saveAsync({ format, compress: 0.9 });
  context.release();
  image.release();
  return file.uri;
}
