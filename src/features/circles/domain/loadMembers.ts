import type { CursorInput, Id } from '../../../core/paging';
import { putPage } from '../../../core/state/putAnswer';
import { putMember } from '../../profiles/domain/PeopleStore';
import { getCircleMembers, getMemberRoles } from '../data/membersRepository';

/** Somebody in a circle, with what only the circle knows of them. */
export interface CircleMember {
  readonly userId: Id;
  /** Name of a palette colour; "" without one. */
  readonly mainRoleColor: string;
}

/** A page of everybody who is in a circle. */
export const loadMembers = (circleId: Id, cursor: CursorInput) =>
  putPage(
    () =>
      getCircleMembers({
        circleId,
        cursor,
        roles: ['DIRECTOR', 'MEMBER', 'MODERATOR'],
        searchQuery: '',
      }),
    ({ user, mainRoleColor }, askedAt): CircleMember => ({
      userId: putMember(user, askedAt),
      mainRoleColor,
    }),
  );

/** The roles that somebody holds in a circle. */
export const loadMemberRoles = (circleId: Id, userId: Id) => getMemberRoles(circleId, userId);
