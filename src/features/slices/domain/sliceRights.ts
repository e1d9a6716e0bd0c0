import type { Circle } from '../../circles/domain/circle';
import type { Slice } from './slice';

/** Those who run its circle. */
export const mayEditSlice = (circle: Circle | undefined) =>
  circle?.role === 'DIRECTOR' || circle?.role === 'MODERATOR';

/** Whoever owns it may too. */
export const mayLetIntoSlice = (circle: Circle | undefined, slice: Slice) =>
  mayEditSlice(circle) || slice.role === 'OWNER';

export const maySeeSlice = ({ isPrivate, iJoined }: Slice) => iJoined || !isPrivate;
