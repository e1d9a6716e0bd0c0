import { sendAgainWhenLost } from '../../../core/graphql/lookWhenLost';
import type { Id } from '../../../core/paging';
import { successOrNull } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { dropChat } from '../../chat/domain/chat_lists/dropChat';
import * as repository from '../data/slicesRepository';
import { SliceStore } from './SliceStore';

/** Joins, or asks those who run a private slice to be let in. */
export const joinSlice = (sliceId: Id) =>
  locate(SliceStore).wish(sliceId, 'join', {
    draw: (slice) => ({ ...slice, [slice.isPrivate ? 'iRequestedToJoin' : 'iJoined']: true }),
    send: () => sendAgainWhenLost(() => repository.joinSlice(sliceId)),
  });

/** Shows once the back end has agreed. Its chat goes with it. */
export async function leaveSlice(sliceId: Id) {
  const slices = locate(SliceStore);
  const left = await slices.wish(sliceId, 'join', {
    draw: (slice) => ({ ...slice, iJoined: false, iRequestedToJoin: false }),
    send: () => sendAgainWhenLost(() => repository.leaveSlice(sliceId)),
    waits: true,
  });
  if (successOrNull(left) === 'fulfilled') dropChat(slices.get(sliceId)?.chatId ?? '');
  return left;
}

/** Lets in somebody who asked. It counts as done when somebody else was quicker. */
export const letIntoSlice = (sliceId: Id, userId: Id) =>
  sendAgainWhenLost(() => repository.acceptSliceJoinRequest(sliceId, userId));
