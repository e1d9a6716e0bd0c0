import { retryAfterLostResponse } from '../../../core/graphql/lostResponses';
import type { Id } from '../../../core/paging';
import { successOrNull } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { removeFromChatLists } from '../../chat/domain/chat_lists/removeFromChatLists';
import * as repository from '../data/slicesRepository';
import { SliceStore } from './SliceStore';

/** Joins a slice. For a private one, sends a request to join. */
export const joinSlice = (sliceId: Id) =>
  locate(SliceStore).update(sliceId, 'join', {
    apply: (slice) => ({ ...slice, [slice.isPrivate ? 'iRequestedToJoin' : 'iJoined']: true }),
    send: () => retryAfterLostResponse(() => repository.joinSlice(sliceId)),
  });

/** Leaves a slice, and removes its chat. This shows only once the back end has confirmed it. */
export async function leaveSlice(sliceId: Id) {
  const slices = locate(SliceStore);
  const result = await slices.update(sliceId, 'join', {
    apply: (slice) => ({ ...slice, iJoined: false, iRequestedToJoin: false }),
    send: () => retryAfterLostResponse(() => repository.leaveSlice(sliceId)),
    waitForResponse: true,
  });
  if (successOrNull(result) === 'fulfilled') removeFromChatLists(slices.get(sliceId)?.chatId ?? '');
  return result;
}

/** Approves a request to join. Also succeeds if another user has already approved it. */
export const approveJoinRequest = (sliceId: Id, userId: Id) =>
  retryAfterLostResponse(() => repository.acceptSliceJoinRequest(sliceId, userId));
