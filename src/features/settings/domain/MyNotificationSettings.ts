import { logTap } from '../../../core/analytics/events';
import { isEqual } from '../../../core/equality';
import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { success } from '../../../core/result';
import { SerialTaskQueue } from '../../../core/SerialTaskQueue';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { getNotificationSettings, upsertNotificationSettings } from '../data/settingsRepository';
import {
  notificationSettingKinds,
  type NotificationSettingKind,
  type NotificationSettings,
} from './notificationSettings';

/**
 * The user's notification settings. The back end only saves the whole set, so each change loads it first, and changes
 * run one at a time. Otherwise they would undo each other, or a change made on another device.
 */
export class MyNotificationSettings {
  /** Undefined if not loaded. */
  readonly state = new ObservableStore<NotificationSettings | undefined>(undefined);
  readonly #queue = new SerialTaskQueue();

  readonly load = () =>
    this.#queue.runSerially(async () => {
      const result = await getNotificationSettings();
      this.state.publish('value' in result ? result.value : undefined);
      return result;
    });

  /** Changes `state` only after saving. */
  readonly setEnabled = (kind: NotificationSettingKind, isOn: boolean) =>
    this.#queue.runSerially(async () => {
      const current = await getNotificationSettings();
      if ('failure' in current) return current;
      const newSettings = { ...current.value, [kind]: isOn };
      const result = await checkAfterLostResponse(upsertNotificationSettings(newSettings), async () => {
        const reloaded = await getNotificationSettings();
        return 'value' in reloaded && isEqual(reloaded.value, newSettings) ? success(undefined) : undefined;
      });
      if ('failure' in result) return result;
      logTap('settings_notifications_toggle', notificationSettingKinds[kind], String(current.value[kind]));
      this.state.publish(newSettings);
      return result;
    });
}
