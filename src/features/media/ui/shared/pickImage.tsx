import { ChoiceSheet } from 'ombrel_ui_components/src/sheets/ChoiceSheet';
import { pickImages } from '../../../../core/device/imagePicker';
import {
  getRuntimePermissionStatus,
  openAppSettings,
  requestRuntimePermission,
} from '../../../../core/device/permissions';
import { currentDevicePlatform } from '../../../../core/device/platform';
import { isAllowed, type RuntimePermission } from '../../../../core/device/runtimePermission';
import type { PickedImage } from '../../../../core/files/PickedFile';
import { leaveOutUnfit } from '../../../../core/files/leaveOutUnfit';
import { openSheet } from '../../../../core/overlays/overlays';
import { tellBySheet } from '../../../../core/overlays/tellFailure';
import { strings } from '../../../../localization/strings';
import { takeMedia } from './takeMedia';

type MediaSource = Extract<RuntimePermission, 'camera' | 'gallery'>;

/** For presenters: one picture, from the camera or the gallery. */
export async function pickImage(): Promise<PickedImage | undefined> {
  const source = currentDevicePlatform === 'OTHER' ? 'gallery' : await askForSource();
  if (source === 'camera') return takeMedia('IMAGE');
  return source && (await pickImages(1))[0];
}

/** The same for one that is sent as it is: too big a picture is left out, and that is said. */
export async function pickFittingImage() {
  const picked = await pickImage();
  return picked && leaveOutUnfit([picked])[0];
}

/** The sheet stays until something can be chosen there. */
function askForSource(): Promise<MediaSource | undefined> {
  const { chooseOption, camera, gallery } = strings();
  return openSheet<MediaSource>((close) => {
    const choose = (source: MediaSource) => void mayUse(source).then((isGiven) => isGiven && close(source));
    return (
      <ChoiceSheet
        title={chooseOption}
        choices={[
          { label: camera, icon: 'assets/images/camera_solid.webp', onTap: () => choose('camera') },
          { label: gallery, icon: 'assets/images/image.webp', onTap: () => choose('gallery') },
        ]}
        onCancel={() => close()}
      />
    );
  });
}

/** Asks where that helps, and leads to the settings where it doesn't. */
async function mayUse(source: MediaSource): Promise<boolean> {
  const known = await tellBySheet(getRuntimePermissionStatus(source));
  if ('failure' in known) return false;
  if (known.value === 'permanentlyDenied') await openAppSettings([source]);
  if (known.value !== 'denied') return isAllowed(known.value);
  const answer = await tellBySheet(requestRuntimePermission(source));
  return 'value' in answer && isAllowed(answer.value);
}
