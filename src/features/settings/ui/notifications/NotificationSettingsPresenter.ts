import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { MyNotificationSettings } from '../../domain/MyNotificationSettings';
import type { NotificationSettingKind } from '../../domain/notificationSettings';

export class NotificationSettingsPresenter extends Presenter<{ readonly isLoading: boolean }> {
  readonly settings = locate(MyNotificationSettings);

  constructor() {
    super({ isLoading: true });
  }

  override start() {
    void this.load();
  }

  readonly load = async () => {
    this.emitIfNotClosed({ isLoading: true });
    await withFailureSheet(this.settings.load());
    this.emitIfNotClosed({ isLoading: false });
  };

  readonly change = (kind: NotificationSettingKind, isOn: boolean) =>
    withFailureSheet(this.settings.setEnabled(kind, isOn));
}
