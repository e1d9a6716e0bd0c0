import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import { success } from '../../../core/result';
import { getPrivacySettings, updatePrivacySettings } from '../data/settingsRepository';

/** Whether only those whom one follows can write to one. */
export const loadPrivacySettings = () => getPrivacySettings();

export const savePrivacySettings = (onlyFromFollowed: boolean) =>
  lookWhenLost(updatePrivacySettings(onlyFromFollowed), async () => {
    const now = await getPrivacySettings();
    return 'value' in now && now.value === onlyFromFollowed ? success(undefined) : undefined;
  });
