import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import type { Circle } from '../../circles/domain/circle';
import type { Slice } from './slice';

/** The director and the moderators of the slice's circle. */
export const mayEditSlice = (circle: Circle | undefined) =>
  circle?.role === 'DIRECTOR' || circle?.role === 'MODERATOR';

/** The users who may edit the slice, and its owner. */
export const mayApproveJoinRequests = (circle: Circle | undefined, slice: Slice) =>
  mayEditSlice(circle) || slice.ownerId === locate(UserStore).value.user.id;

export const maySeeSlice = ({ isPrivate, iJoined }: Slice) => iJoined || !isPrivate;
