import { logTap } from '../../../core/analytics/events';
import { isEqual } from '../../../core/equality';
import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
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
 * What one wants to hear of. Each save is of the whole set, so it asks for that first, and all take turns: what a page didn't
 * wait for, or was switched on another device, would be undone by the next.
 */
export class MyNotificationSettings {
  /** Undefined as long as nobody knows them. */
  readonly state = new ObservableStore<NotificationSettings | undefined>(undefined);
  readonly #turns = new SerialTaskQueue();

  readonly load = () =>
    this.#turns.runSerially(async () => {
      const answer = await getNotificationSettings();
      this.state.publish('value' in answer ? answer.value : undefined);
      return answer;
    });

  /** Shown once it counts. */
  readonly switch = (kind: NotificationSettingKind, isOn: boolean) =>
    this.#turns.runSerially(async () => {
      const saved = await getNotificationSettings();
      if ('failure' in saved) return saved;
      const wanted = { ...saved.value, [kind]: isOn };
      const answer = await lookWhenLost(upsertNotificationSettings(wanted), async () => {
        const now = await getNotificationSettings();
        return 'value' in now && isEqual(now.value, wanted) ? success(undefined) : undefined;
      });
      if ('failure' in answer) return answer;
      logTap('settings_notifications_toggle', notificationSettingKinds[kind], String(saved.value[kind]));
      this.state.publish(wanted);
      return answer;
    });
}
