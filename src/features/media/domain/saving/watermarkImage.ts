import { drawWatermark } from '../../../../core/device/watermark/drawWatermark';
import { failureOf, type OperationFailure } from '../../../../core/failure';
import type { PickedImage } from '../../../../core/files/PickedFile';
import { logError } from '../../../../core/logging/logger';
import { failed, success, type Result } from '../../../../core/result';
import { SerialTaskQueue } from '../../../../core/SerialTaskQueue';

/** One at a time: two large photos at once can crash the app. */
const drawQueue = new SerialTaskQueue();

/** Returns a copy of a photo with the logo and the user's name. */
export async function watermarkImage(
  photo: PickedImage,
  username: string,
): Promise<Result<OperationFailure, PickedImage>> {
  try {
    return success(await drawQueue.runSerially(() => drawWatermark(photo, `@${username}`)));
  } catch (error) {
    logError(error, 'drawing a watermark');
    return failed(failureOf('ImageWatermarkFailure')(error));
  }
}
