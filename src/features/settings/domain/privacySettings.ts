import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import { success } from '../../../core/result';
import { inTurn } from '../../../core/inTurn';
import { getPrivacySettings, updatePrivacySettings } from '../data/settingsRepository';

const name = 'privacy settings';

/** Returns true if only accounts that the user follows can message them. Waits for a change in flight. */
export const loadPrivacySettings = () => inTurn(name, getPrivacySettings);

export const savePrivacySettings = (onlyFromFollowed: boolean) =>
  inTurn(name, () =>
    lookWhenLost(updatePrivacySettings(onlyFromFollowed), async () => {
      const now = await getPrivacySettings();
      return 'value' in now && now.value === onlyFromFollowed ? success(undefined) : undefined;
    }),
  );
