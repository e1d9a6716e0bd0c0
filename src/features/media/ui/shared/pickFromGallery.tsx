import { ConfirmSheet } from 'ombrel_ui_components/src/sheets/ConfirmSheet';
import { pickImages, pickVideo } from '../../../../core/device/imagePicker';
import { openAppSettings, requestRuntimePermission } from '../../../../core/device/permissions';
import { isAllowed } from '../../../../core/device/runtimePermission';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import { openSheet } from '../../../../core/overlays/overlays';
import { tellBySheet } from '../../../../core/overlays/tellFailure';
import { strings } from '../../../../localization/strings';

/** For presenters: whether the app may look through the gallery as a whole. Where not, a sheet leads to the settings. */
export async function askForGallery(): Promise<boolean> {
  const answer = await tellBySheet(requestRuntimePermission('gallery'));
  if ('failure' in answer) return false;
  if (answer.value === 'granted') return true;
  await showNoGalleryAccessSheet('gallery');
  return false;
}

/** For presenters: whether the app may add something to the gallery. */
export async function askForSaving(): Promise<boolean> {
  const answer = await tellBySheet(requestRuntimePermission('savingToGallery'));
  if ('failure' in answer) return false;
  if (isAllowed(answer.value)) return true;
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

/** For presenters: lets people choose one with the system's own picker. */
export async function pickFromGallery(kind: 'IMAGE' | 'VIDEO'): Promise<PickedMedia | undefined> {
  if (!(await askForGallery())) return undefined;
  const [media] = await (kind === 'IMAGE' ? pickImages(1) : pickVideo());
  return media;
}
