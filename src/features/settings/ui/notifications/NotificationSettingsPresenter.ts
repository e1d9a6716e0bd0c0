import { tellBySheet } from '../../../../core/overlays/tellFailure';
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
    await tellBySheet(this.settings.load());
    this.emitIfNotClosed({ isLoading: false });
  };

  readonly change = (kind: NotificationSettingKind, isOn: boolean) =>
    tellBySheet(this.settings.switch(kind, isOn));
}
