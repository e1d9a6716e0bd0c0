import { makeDisplayableFailure } from '../../../core/displayableFailure';
import type { OperationFailure } from '../../../core/failure';
import { strings } from '../../../localization/strings';

/** What the user reads when something in a chat has failed. */
export function displayableChatFailure({ type }: OperationFailure) {
  if (type === 'forbiddenAccess') return makeDisplayableFailure(strings().notAParticipant);
  if (type === 'permissionDenied') return makeDisplayableFailure(strings().chattingDisabledByModerators);
  return makeDisplayableFailure();
}
