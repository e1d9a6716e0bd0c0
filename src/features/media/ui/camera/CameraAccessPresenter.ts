import { appIsInFront } from '../../../../core/device/appLifecycle';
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
import { tellBySheet } from '../../../../core/overlays/tellFailure';
import { successOrNull } from '../../../../core/result';
import { Presenter } from '../../../../core/state/Presenter';

const needed = ['camera', 'microphone'] as const;

/** Asks for what the camera needs, and notices when the person changes their mind in the settings. */
export class CameraAccessPresenter extends Presenter<
  Record<(typeof needed)[number], RuntimePermissionStatus>
> {
  constructor() {
    super({ camera: 'unknown', microphone: 'unknown' });
  }

  override start() {
    void this.#ask();
    this.untilClosed(appIsInFront.subscribe((isInFront) => isInFront && void this.#read()));
  }

  readonly openSettings = async () => {
    await openAppSettings(needed);
    await this.#read();
  };

  /** One after the other: systems show one question at a time. Mostly there is none to ask. */
  async #ask() {
    const [camera, microphone] = await Promise.all(needed.map(getRuntimePermissionStatus));
    const known = { camera: valueOf(camera!), microphone: valueOf(microphone!) };
    if (isGiven(known)) return this.emitIfNotClosed(known);
    for (const permission of needed) {
      const answer = await tellBySheet(requestRuntimePermission(permission));
      if ('value' in answer) this.emitIfNotClosed({ [permission]: answer.value });
    }
  }

  /** Only what is refused: systems end an app from which they take something. */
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

export const whatIsRefused = (statuses: CameraAccessPresenter['viewModel']) =>
  needed.find((permission) => isRefused(statuses[permission]));
