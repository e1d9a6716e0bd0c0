import type { CursorInput, Id } from '../../../core/paging';
import type { Person } from '../../../core/session/person';
import { getSliceMembers } from '../data/slicesRepository';
import type { SliceRole } from './slice';

export interface SliceMember {
  readonly user: Person;
  readonly role: SliceRole;
}

const rolesOf = {
  leaders: ['OWNER', 'DIRECTOR', 'MODERATOR'],
  members: ['MEMBER'],
  requests: ['PENDING'],
} as const;

/** Searches a slice's leaders, its other members, or the users who have asked to join. */
export const searchSliceMembers = (
  sliceId: Id,
  who: keyof typeof rolesOf,
  text: string,
  cursor: CursorInput,
) => getSliceMembers(sliceId, rolesOf[who], text, cursor);
