import type { CursorInput, Id } from '../../../core/paging';
import { putPage } from '../../../core/state/putAnswer';
import { putMember } from '../../profiles/domain/PeopleStore';
import { getCircleMembers, getMemberRoles } from '../data/membersRepository';

/** A member of a circle, with data that applies only there. */
export interface CircleMember {
  readonly userId: Id;
  /** The name of a color in `roleColors`; "" if there is none. */
  readonly mainRoleColor: string;
}

/** A page of a circle's members, including its director and moderators. */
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

export const loadMemberRoles = (circleId: Id, userId: Id) => getMemberRoles(circleId, userId);
