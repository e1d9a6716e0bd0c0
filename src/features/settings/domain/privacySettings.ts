import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { success } from '../../../core/result';
import { runSeriallyByName } from '../../../core/runSeriallyByName';
import { getPrivacySettings, updatePrivacySettings } from '../data/settingsRepository';

const name = 'privacy settings';

/** Returns true if only accounts that the user follows can message them. Waits for a change in flight. */
export const loadPrivacySettings = () => runSeriallyByName(name, getPrivacySettings);

export const savePrivacySettings = (onlyFromFollowed: boolean) =>
  runSeriallyByName(name, () =>
    checkAfterLostResponse(updatePrivacySettings(onlyFromFollowed), async () => {
      const now = await getPrivacySettings();
      return 'value' in now && now.value === onlyFromFollowed ? success(undefined) : undefined;
    }),
  );
