import { isAppInForeground } from '../../../../core/device/appLifecycle';
import {
  getRuntimePermissionStatus,
  openAppSettings,
  requestRuntimePermission,
} from '../../../../core/device/permissions';
import {
  isAllowed,
  type PermissionAnswer,
  type RuntimePermissionStatus,
} from '../../../../core/device/runtimePermission';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { successOrNull } from '../../../../core/result';
import { Presenter } from '../../../../core/state/Presenter';

const needed = ['camera', 'microphone'] as const;

/** Requests the camera's permissions. Checks refused ones again when the user returns to the app. */
export class CameraAccessPresenter extends Presenter<
  Record<(typeof needed)[number], RuntimePermissionStatus>
> {
  constructor() {
    super({ camera: 'unknown', microphone: 'unknown' });
  }

  override start() {
    void this.#ask();
    this.onClose(isAppInForeground.subscribe((isInFront) => isInFront && void this.#read()));
  }

  readonly openSettings = async () => {
    await openAppSettings(needed);
    await this.#read();
  };

  /** Requests missing permissions one by one, since systems show one dialog at a time. Usually none is missing. */
  async #ask() {
    const [camera, microphone] = await Promise.all(needed.map(getRuntimePermissionStatus));
    const known = { camera: valueOf(camera!), microphone: valueOf(microphone!) };
    if (isGiven(known)) return this.emitIfNotClosed(known);
    for (const permission of needed) {
      const answer = await withFailureSheet(requestRuntimePermission(permission));
      if ('value' in answer) this.emitIfNotClosed({ [permission]: answer.value });
    }
  }

  /** Checks only refused permissions: when a granted one is revoked, the system ends the app. */
  async #read() {
    for (const permission of needed.filter((one) => isRefused(this.viewModel[one]))) {
      const answer = await getRuntimePermissionStatus(permission);
      if ('value' in answer) this.emitIfNotClosed({ [permission]: answer.value });
    }
  }
}

const isRefused = (status: RuntimePermissionStatus) => status !== 'unknown' && !isAllowed(status);

const valueOf = (answer: Awaited<PermissionAnswer>) => successOrNull(answer) ?? 'unknown';

export const isGiven = ({ camera, microphone }: CameraAccessPresenter['viewModel']) =>
  isAllowed(camera) && isAllowed(microphone);

export const firstRefusedPermission = (statuses: CameraAccessPresenter['viewModel']) =>
  needed.find((permission) => isRefused(statuses[permission]));
