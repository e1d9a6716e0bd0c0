/*
 * Answers queries about slices and resolves the fields of the Slice type. `getReadableSlice` is
 * the common entry check, also used by the mutations for joining. The member list combines
 * participants with pending requests, gives each person a role, sorts them and cuts out a page.
 * What a viewer learns about requests depends on whether they may manage the slice.
 */
import { canSeeContent } from '../../data/circles.ts';
import type { Data } from '../../data/data.ts';
import { matchesName } from '../../data/people.ts';
import { mayManageSlice, participantsOfSlice, type Slice, slicesOf } from '../../data/slices.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageBy } from '../../graphql/page.ts';
import { requireFound, Refusal } from '../../refusal.ts';

/** Order of the member list. PENDING ranks like MEMBER, so that accepting a person doesn't disrupt the pagination. */
const ranks = { OWNER: 0, DIRECTOR: 0, MODERATOR: 1, MEMBER: 2, PENDING: 2, NONE: 2 };
type Role = keyof typeof ranks;

/**
 * Participation takes precedence over a request, so a participant is never shown as PENDING. The
 * stored role DIRECTOR is reported as OWNER, and somebody with neither participation nor request
 * gets NONE.
 */
function getSliceRole(data: Data, slice: Slice, personId: string): Role {
  const role = participantsOfSlice(data, slice).get(personId)?.role;
  if (role) return role === 'DIRECTOR' ? 'OWNER' : role;
  return slice.requests.has(personId) ? 'PENDING' : 'NONE';
}

/** Returns a slice. Refuses if the viewer may not see its circle's content. */
export function getReadableSlice({ data, viewerId }: Context, id: string): Slice {
  const slice = requireFound(slicesOf(data).get(id), 'slice');
  const circle = data.circles.get(slice.circleId);
  // A slice whose circle no longer exists is refused in the same way as one whose circle the
  // viewer can't see.
  if (!circle || !canSeeContent(circle, viewerId))
    throw new Refusal('PermissionDenied', 'not a member of its circle');
  return slice;
}

interface SliceMembersQuery {
  slicesMembersConnectionInput: { sliceId: string; roles?: Role[] | null; searchQuery?: string | null };
  cursor: Cursor;
}

export const slices: Resolvers = {
  queries: {
    slicesMembersConnection({ slicesMembersConnectionInput: input, cursor }: SliceMembersQuery, context) {
      const { data, viewerId } = context;
      const slice = getReadableSlice(context, input.sliceId);
      const participants = participantsOfSlice(data, slice);
      const mayManage = mayManageSlice(data, slice, viewerId);
      // Seeing the circle's content isn't enough for a private slice: the viewer must take part in
      // it or be able to manage it.
      if (slice.isPrivate && !mayManage && !participants.has(viewerId))
        throw new Refusal('PermissionDenied', 'not a member of this slice');
      // Requests are added only if a manager asks for PENDING by name. Without any roles, a
      // manager gets no requests.
      const includesRequests = mayManage && input.roles?.includes('PENDING');
      const ids = new Set([...participants.keys(), ...(includesRequests ? slice.requests.keys() : [])]);
      // The cursor's person may have left since the last page.
      if (data.people.has(cursor.id)) ids.add(cursor.id);
      // Sorts by rank, then by username: a MODERATOR zoe (1) precedes a MEMBER amy (2), who
      // precedes a PENDING bob (2). Every id must belong to a known person, since the sorting
      // reads usernames.
      const sortedMembers = [...ids]
        .map((id) => ({
          user: data.people.get(id)!,
          role: getSliceRole(data, slice, id),
          joinedAt: participants.get(id)?.joinedAt ?? slice.requests.get(id) ?? '',
        }))
        .sort((a, b) => ranks[a.role] - ranks[b.role] || a.user.username.localeCompare(b.user.username));
      // The filter is passed along instead of being applied first, so the list still contains the
      // cursor's person if they don't match the roles or the search.
      return pageBy(
        sortedMembers,
        cursor,
        ({ user }) => user.id,
        ({ user, role }) =>
          (!input.roles?.length || input.roles.includes(role)) && matchesName(user, input.searchQuery),
      );
    },
  },

  types: {
    Slice: {
      image: ({ image }: Slice, _, { absoluteUrl }) => absoluteUrl(image),
      membersCount: (slice: Slice, _, { data }) => participantsOfSlice(data, slice).size,
      // The owner is the participant stored as DIRECTOR, and the first one counts if there are
      // several.
      ownerId: (slice: Slice, _, { data }) =>
        participantsOfSlice(data, slice)
          .entries()
          .find(([, { role }]) => role === 'DIRECTOR')?.[0] ?? '',
      roomsCount: () => 0,
      iJoined: (slice: Slice, _, { data, viewerId }) => participantsOfSlice(data, slice).has(viewerId),
      iRequestedToJoin: ({ requests }: Slice, _, { viewerId }) => requests.has(viewerId),
      // The record's property has another name than the schema's field, so GraphQL's default
      // lookup wouldn't find it.
      private: ({ isPrivate }: Slice) => isPrivate,
      discoverable: ({ isDiscoverable }: Slice) => isDiscoverable,
      chat: ({ chatId }: Slice, _, { data }) => data.chats.get(chatId),
      shareLink: ({ id }: Slice, _, { services }) => `${services.appUrl}/slice/${id}`,
      // Viewers who may not manage the slice get 0 instead of an error, so the rest of their query
      // still works.
      pendingJoinRequestsCount: (slice: Slice, _, { data, viewerId }) =>
        mayManageSlice(data, slice, viewerId) ? slice.requests.size : 0,
      role: (slice: Slice, _, { data, viewerId }) => getSliceRole(data, slice, viewerId),
    },
  },
};
