import { appIsInFront } from '../../../../core/device/appLifecycle';
import { askAgainFor } from '../../../../core/device/askAgainFor';
import { getRuntimePermissionStatus } from '../../../../core/device/permissions';
import { currentDevicePlatform } from '../../../../core/device/platform';
import { isAllowed, type PermissionAnswer } from '../../../../core/device/runtimePermission';
import { tellBySheet } from '../../../../core/overlays/tellFailure';
import { successOrNull } from '../../../../core/result';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { MyNotificationSettings } from '../../domain/MyNotificationSettings';
import type { NotificationSettingKind } from '../../domain/notificationSettings';

interface NotificationSettingsViewModel {
  readonly isLoading: boolean;
  /** The phone shows none at all, whatever is on here. */
  readonly isRefused: boolean;
}

export class NotificationSettingsPresenter extends Presenter<NotificationSettingsViewModel> {
  readonly settings = locate(MyNotificationSettings);

  constructor() {
    super({ isLoading: true, isRefused: false });
  }

  override start() {
    void this.load();
    // Browsers get no pushes.
    if (currentDevicePlatform === 'OTHER') return;
    const look = () => void this.#follow(getRuntimePermissionStatus('notifications'));
    look();
    this.untilClosed(appIsInFront.subscribe((isInFront) => isInFront && look()));
  }

  readonly load = async () => {
    this.emitIfNotClosed({ isLoading: true });
    await tellBySheet(this.settings.load());
    this.emitIfNotClosed({ isLoading: false });
  };

  readonly allow = () => this.#follow(askAgainFor('notifications'));

  readonly change = (kind: NotificationSettingKind, isOn: boolean) =>
    tellBySheet(this.settings.switch(kind, isOn));

  async #follow(answer: PermissionAnswer) {
    const status = successOrNull(await answer);
    if (status) this.emitIfNotClosed({ isRefused: !isAllowed(status) });
  }
}
