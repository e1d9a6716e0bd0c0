import { takeWithCamera } from '../../../../core/device/imagePicker';
import type { PickedMedia } from '../../../../core/files/PickedFile';

/** Opens the phone's camera app. Request the camera permission first. */
export async function takeMedia(kind: 'IMAGE' | 'VIDEO'): Promise<PickedMedia | undefined> {
  const [media] = await takeWithCamera(kind === 'IMAGE' ? 'image' : 'video');
  return media;
}
