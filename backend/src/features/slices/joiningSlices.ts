/*
 * Lets people join and leave slices, and lets managers accept requests. Each mutation first calls
 * `getReadableSlice`, so a viewer who may not see the circle's content is refused before anything
 * changes. A public slice is joined at once. For a private one, the viewer is only noted in
 * `requests` until `accept` lets them in.
 */
import { leaveChat } from '../../data/chats.ts';
import { joinSlice, mayManageSlice, participantsOfSlice } from '../../data/slices.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import { pageOf } from '../../graphql/page.ts';
import { Refusal } from '../../refusal.ts';
import { getReadableSlice } from './slices.ts';

interface AcceptRequestInput {
  acceptRequestInput: { sliceId: string; userRequestedToJoinID: string };
}

export const joiningSlices: Resolvers = {
  mutations: {
    joinSlices({ joinSlicesInput: { sliceId } }: { joinSlicesInput: { sliceId: string } }, context) {
      const { data, viewerId } = context;
      const slice = getReadableSlice(context, sliceId);
      if (!data.circles.get(slice.circleId)?.members.has(viewerId))
        throw new Refusal('PermissionDenied', 'not a member of its circle');
      // Joining again succeeds without a change, and a participant of a private slice is never
      // entered as a requester.
      if (participantsOfSlice(data, slice).has(viewerId)) return done;
      // An existing request isn't overwritten, so asking again keeps the time of the first
      // request.
      if (!slice.isPrivate) joinSlice(data, slice, viewerId);
      else if (!slice.requests.has(viewerId)) slice.requests.set(viewerId, data.now());
      return done;
    },

    leaveSlice({ leaveSliceInput: { sliceId } }: { leaveSliceInput: { sliceId: string } }, context) {
      const { data, services, viewerId } = context;
      const slice = getReadableSlice(context, sliceId);
      // Leaving also withdraws a pending request, which a manager could otherwise still accept
      // later.
      slice.requests.delete(viewerId);
      leaveChat(data.chats.get(slice.chatId)!, viewerId);
      services.live.unsubscribe(viewerId, slice.chatId);
      return done;
    },

    accept({ acceptRequestInput }: AcceptRequestInput, context) {
      const { data, viewerId } = context;
      const { sliceId, userRequestedToJoinID: personId } = acceptRequestInput;
      const slice = getReadableSlice(context, sliceId);
      if (!mayManageSlice(data, slice, viewerId))
        throw new Refusal('PermissionDenied', 'may not let anybody in');
      // Accepting an existing member succeeds, since another moderator may have accepted the request already.
      if (!slice.requests.has(personId) && !participantsOfSlice(data, slice).has(personId))
        throw new Refusal('NotFound', 'this person hasn’t asked to join');
      joinSlice(data, slice, personId);
      return pageOf([slice]);
    },
  },
};
