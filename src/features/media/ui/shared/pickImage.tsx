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
import { removeInvalidFiles } from '../../../../core/files/removeInvalidFiles';
import { openSheet } from '../../../../core/overlays/overlays';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { strings } from '../../../../localization/strings';
import { takeMedia } from './takeMedia';

type MediaSource = Extract<RuntimePermission, 'camera' | 'gallery'>;

/** Lets the user take or choose one picture. Shows errors itself, so call it only from a presenter. */
export async function pickImage(): Promise<PickedImage | undefined> {
  const source = currentDevicePlatform === 'OTHER' ? 'gallery' : await chooseSource();
  if (source === 'camera') return takeMedia('IMAGE');
  return source && (await pickImages(1))[0];
}

/** Like `pickImage`, but rejects a picture that is unreadable or too big to send, and shows an error. */
export async function pickValidImage() {
  const image = await pickImage();
  return image && removeInvalidFiles([image])[0];
}

/** The sheet stays open until the app may use the chosen source. */
function chooseSource(): Promise<MediaSource | undefined> {
  const { chooseOption, camera, gallery } = strings();
  return openSheet<MediaSource>((close) => {
    const choose = (source: MediaSource) =>
      void requestAccess(source).then((isGranted) => isGranted && close(source));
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

/** Requests the permission, or opens the settings if the system no longer asks. */
async function requestAccess(source: MediaSource): Promise<boolean> {
  const status = await withFailureSheet(getRuntimePermissionStatus(source));
  if ('failure' in status) return false;
  if (status.value === 'permanentlyDenied') await openAppSettings([source]);
  if (status.value !== 'denied') return isAllowed(status.value);
  const result = await withFailureSheet(requestRuntimePermission(source));
  return 'value' in result && isAllowed(result.value);
}
