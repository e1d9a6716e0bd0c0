import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { success } from '../../../core/result';
import { runSeriallyByName } from '../../../core/runSeriallyByName';
import { getPrivacySettings, updatePrivacySettings } from '../data/settingsRepository';

/** Loading and saving run one at a time, so that a stale value isn't shown. */
const queueName = 'privacy settings';

/** Returns true if only accounts that the user follows can message them. Waits for a change in flight. */
export const loadPrivacySettings = () => runSeriallyByName(queueName, getPrivacySettings);

export const savePrivacySettings = (onlyFromFollowed: boolean) =>
  runSeriallyByName(queueName, () =>
    checkAfterLostResponse(updatePrivacySettings(onlyFromFollowed), async () => {
      const reloaded = await getPrivacySettings();
      return 'value' in reloaded && reloaded.value === onlyFromFollowed ? success(undefined) : undefined;
    }),
  );
