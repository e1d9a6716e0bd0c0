import { addToGallery } from '../../../../core/device/gallery';
import { failureOf, type OperationFailure } from '../../../../core/failure';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import { logError } from '../../../../core/logging/logger';
import { failed, success, type Result } from '../../../../core/result';

/** Saves a picture or a video. Some systems require the permission "savingToGallery" first. */
export async function saveToGallery(file: PickedMedia): Promise<Result<OperationFailure, void>> {
  try {
    return success(await addToGallery(file));
  } catch (error) {
    logError(error, 'saving to the gallery');
    return failed(failureOf('SavePhotoToGalleryFailure')(error));
  }
}
