import type { CursorInput, Id } from '../../../core/paging';
import type { Person } from '../../../core/session/person';
import { getSliceMembers } from '../data/slicesRepository';
import type { SliceRole } from './slice';

export interface SliceMember {
  readonly user: Person;
  readonly role: SliceRole;
}

const rolesByGroup = {
  leaders: ['OWNER', 'DIRECTOR', 'MODERATOR'],
  members: ['MEMBER'],
  requests: ['PENDING'],
} as const;

/** Searches a slice's leaders, its other members, or the users who have asked to join. */
export const searchSliceMembers = (
  sliceId: Id,
  group: keyof typeof rolesByGroup,
  text: string,
  cursor: CursorInput,
) => getSliceMembers(sliceId, rolesByGroup[group], text, cursor);
