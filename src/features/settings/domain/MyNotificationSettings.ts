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
  readonly #turns = new SerialTaskQueue();

  readonly load = () =>
    this.#turns.runSerially(async () => {
      const answer = await getNotificationSettings();
      this.state.publish('value' in answer ? answer.value : undefined);
      return answer;
    });

  /** Changes `state` only after saving. */
  readonly setEnabled = (kind: NotificationSettingKind, isOn: boolean) =>
    this.#turns.runSerially(async () => {
      const saved = await getNotificationSettings();
      if ('failure' in saved) return saved;
      const wanted = { ...saved.value, [kind]: isOn };
      const answer = await checkAfterLostResponse(upsertNotificationSettings(wanted), async () => {
        const now = await getNotificationSettings();
        return 'value' in now && isEqual(now.value, wanted) ? success(undefined) : undefined;
      });
      if ('failure' in answer) return answer;
      logTap('settings_notifications_toggle', notificationSettingKinds[kind], String(saved.value[kind]));
      this.state.publish(wanted);
      return answer;
    });
}
