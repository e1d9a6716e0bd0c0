import type { CursorInput, Id } from '../../../core/paging';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { putMember } from '../../profiles/domain/PeopleStore';
import { getCircleMembers } from '../data/membersRepository';

/** A member of a circle, with data that applies only there. */
export interface CircleMember {
  readonly userId: Id;
  /** The name of a color in `roleColors`; "" if there is none. */
  readonly mainRoleColor: string;
}

/** A page of a circle's members, including its director and moderators. */
export const loadMembers = (circleId: Id, cursor: CursorInput) =>
  loadPageIntoStore(
    () =>
      getCircleMembers({
        circleId,
        cursor,
        roles: ['DIRECTOR', 'MEMBER', 'MODERATOR'],
        searchQuery: '',
      }),
    ({ user, mainRoleColor }, requestedAt): CircleMember => ({
      userId: putMember(user, requestedAt),
      mainRoleColor,
    }),
  );

export { getMemberRoles } from '../data/membersRepository';
