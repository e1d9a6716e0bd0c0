import { ConfirmSheet } from 'ombrel_ui_components/src/sheets/ConfirmSheet';
import { pickImages, pickVideo } from '../../../../core/device/imagePicker';
import { openAppSettings, requestRuntimePermission } from '../../../../core/device/permissions';
import { isAllowed } from '../../../../core/device/runtimePermission';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import { openSheet } from '../../../../core/overlays/overlays';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { strings } from '../../../../localization/strings';

/**
 * Requests access to the whole gallery. If refused, a sheet leads to the settings. Shows errors itself, so call it only
 * from a presenter.
 */
export async function requestGalleryAccess(): Promise<boolean> {
  const result = await withFailureSheet(requestRuntimePermission('gallery'));
  if ('failure' in result) return false;
  if (result.value === 'granted') return true;
  await showNoGalleryAccessSheet('gallery');
  return false;
}

/** Like `requestGalleryAccess`, for permission to save files there. */
export async function requestSavingAccess(): Promise<boolean> {
  const result = await withFailureSheet(requestRuntimePermission('savingToGallery'));
  if ('failure' in result) return false;
  if (isAllowed(result.value)) return true;
  await showNoGalleryAccessSheet('savingToGallery');
  return false;
}

function showNoGalleryAccessSheet(refused: 'gallery' | 'savingToGallery') {
  const { noAccessToGallery, giveGalleryAccessHint, goToSettingsButton } = strings();
  return openSheet<void>((close) => (
    <ConfirmSheet
      image="assets/images/noAccessToGallery.webp"
      title={noAccessToGallery}
      text={giveGalleryAccessHint}
      primary={{
        label: goToSettingsButton,
        isHarmless: true,
        onTap: () => {
          void openAppSettings([refused]);
          close();
        },
      }}
    />
  ));
}

/** Lets the user choose one file with the system's picker. Shows errors itself, so call it only from a presenter. */
export async function pickFromGallery(kind: 'IMAGE' | 'VIDEO'): Promise<PickedMedia | undefined> {
  if (!(await requestGalleryAccess())) return undefined;
  const [media] = await (kind === 'IMAGE' ? pickImages(1) : pickVideo());
  return media;
}
