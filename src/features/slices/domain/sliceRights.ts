import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import type { Circle } from '../../circles/domain/circle';
import type { Slice } from './slice';

/** Those who run its circle. */
export const mayEditSlice = (circle: Circle | undefined) =>
  circle?.role === 'DIRECTOR' || circle?.role === 'MODERATOR';

/** Whoever owns it may too. */
export const mayLetIntoSlice = (circle: Circle | undefined, slice: Slice) =>
  mayEditSlice(circle) || slice.ownerId === locate(UserStore).value.user.id;

export const maySeeSlice = ({ isPrivate, iJoined }: Slice) => iJoined || !isPrivate;
