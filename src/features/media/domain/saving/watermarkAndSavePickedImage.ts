import { deleteTemporaryFile } from '../../../../core/device/deleteTemporaryFile';
import { requestRuntimePermission } from '../../../../core/device/permissions';
import { isAllowed } from '../../../../core/device/runtimePermission';
import type { PickedImage } from '../../../../core/files/PickedFile';
import { successOrNull } from '../../../../core/result';
import { UserStore } from '../../../../core/session/UserStore';
import { locate } from '../../../../dependency_injection/locator';
import { saveToGallery } from './saveToGallery';
import { watermarkImage } from './watermarkImage';

/** Saves a posted photo to the user's gallery. Runs in the background, so failures aren't shown. */
export async function watermarkAndSavePickedImage(photo: PickedImage) {
  const status = successOrNull(await requestRuntimePermission('savingToGallery')) ?? 'unknown';
  if (!isAllowed(status)) return;
  const { username } = locate(UserStore).value.user;
  const watermarked = await watermarkImage(photo, username);
  if ('failure' in watermarked) return;
  await saveToGallery(watermarked.value);
  deleteTemporaryFile(watermarked.value);
}
