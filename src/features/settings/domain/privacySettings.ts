import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import { success } from '../../../core/result';
import { SerialTaskQueue } from '../../../core/SerialTaskQueue';
import { locate } from '../../../dependency_injection/locator';
import { getPrivacySettings, updatePrivacySettings } from '../data/settingsRepository';

/** Whoever leaves the page before a change has counted, and comes back, would find it not done. */
class PrivacyTurns extends SerialTaskQueue {}

/** Whether only those whom one follows can write to one. */
export const loadPrivacySettings = () => locate(PrivacyTurns).runSerially(getPrivacySettings);

export const savePrivacySettings = (onlyFromFollowed: boolean) =>
  locate(PrivacyTurns).runSerially(() =>
    lookWhenLost(updatePrivacySettings(onlyFromFollowed), async () => {
      const now = await getPrivacySettings();
      return 'value' in now && now.value === onlyFromFollowed ? success(undefined) : undefined;
    }),
  );
