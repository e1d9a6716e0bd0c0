import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import { success } from '../../../core/result';
import { inTurn } from '../../../core/inTurn';
import { getPrivacySettings, updatePrivacySettings } from '../data/settingsRepository';

const name = 'privacy settings';

/** Whether only those whom one follows can write to one. Read before a change has counted, it would look as if not done. */
export const loadPrivacySettings = () => inTurn(name, getPrivacySettings);

export const savePrivacySettings = (onlyFromFollowed: boolean) =>
  inTurn(name, () =>
    lookWhenLost(updatePrivacySettings(onlyFromFollowed), async () => {
      const now = await getPrivacySettings();
      return 'value' in now && now.value === onlyFromFollowed ? success(undefined) : undefined;
    }),
  );
