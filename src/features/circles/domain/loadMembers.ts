import type { CursorInput, Id } from '../../../core/paging';
import { keepPage } from '../../../core/state/keepAnswer';
import { keepUser } from '../../profiles/domain/PeopleStore';
import { getCircleMembers, getMemberRoles } from '../data/membersRepository';
import type { CircleCustomRole } from './circleRoles';

/** Somebody in a circle, with what only the circle knows of them. */
export interface CircleMember {
  readonly userId: Id;
  readonly mainRole: CircleCustomRole | undefined;
}

/** A page of everybody who is in a circle. */
export const loadMembers = (circleId: Id, cursor: CursorInput) =>
  keepPage(
    () =>
      getCircleMembers({
        circleId,
        cursor,
        roles: ['DIRECTOR', 'MEMBER', 'MODERATOR'],
        searchQuery: '',
        isBanned: false,
      }),
    ({ user, roles }, askedAt): CircleMember => ({
      userId: keepUser(user, askedAt),
      mainRole: roles.roles.find(({ roleId }) => roleId === roles.mainRoleId),
    }),
  );

/** The roles that somebody holds in a circle. */
export const loadMemberRoles = (circleId: Id, userId: Id) => getMemberRoles(circleId, userId);
