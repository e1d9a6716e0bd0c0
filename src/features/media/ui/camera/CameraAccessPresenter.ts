import { isAppInForeground } from '../../../../core/device/appLifecycle';
import {
  getRuntimePermissionStatus,
  openAppSettings,
  requestRuntimePermission,
} from '../../../../core/device/permissions';
import {
  isAllowed,
  type PermissionResult,
  type RuntimePermissionStatus,
} from '../../../../core/device/runtimePermission';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { successOrNull } from '../../../../core/result';
import { Presenter } from '../../../../core/state/Presenter';

const neededPermissions = ['camera', 'microphone'] as const;

/** Requests the camera's permissions. Checks refused ones again when the user returns to the app. */
export class CameraAccessPresenter extends Presenter<
  Record<(typeof neededPermissions)[number], RuntimePermissionStatus>
> {
  constructor() {
    super({ camera: 'unknown', microphone: 'unknown' });
  }

  override start() {
    void this.#requestMissing();
    this.onClose(isAppInForeground.subscribe((isInFront) => isInFront && void this.#recheckRefused()));
  }

  readonly openSettings = async () => {
    await openAppSettings(neededPermissions);
    await this.#recheckRefused();
  };

  /** Requests missing permissions one by one, since systems show one dialog at a time. Usually none is missing. */
  async #requestMissing() {
    const [camera, microphone] = await Promise.all(neededPermissions.map(getRuntimePermissionStatus));
    const statuses = { camera: statusOf(camera!), microphone: statusOf(microphone!) };
    if (areAllGranted(statuses)) return this.emitIfNotClosed(statuses);
    for (const permission of neededPermissions) {
      const result = await withFailureSheet(requestRuntimePermission(permission));
      if ('value' in result) this.emitIfNotClosed({ [permission]: result.value });
    }
  }

  /** Checks only refused permissions: when a granted one is revoked, the system ends the app. */
  async #recheckRefused() {
    for (const permission of neededPermissions.filter((name) => isRefused(this.viewModel[name]))) {
      const result = await getRuntimePermissionStatus(permission);
      if ('value' in result) this.emitIfNotClosed({ [permission]: result.value });
    }
  }
}

const isRefused = (status: RuntimePermissionStatus) => status !== 'unknown' && !isAllowed(status);

const statusOf = (result: Awaited<PermissionResult>) => successOrNull(result) ?? 'unknown';

export const areAllGranted = ({ camera, microphone }: CameraAccessPresenter['viewModel']) =>
  isAllowed(camera) && isAllowed(microphone);

export const firstRefusedPermission = (statuses: CameraAccessPresenter['viewModel']) =>
  neededPermissions.find((permission) => isRefused(statuses[permission]));
