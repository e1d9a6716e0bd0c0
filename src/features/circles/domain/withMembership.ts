import type { Circle } from './circle';

export const withMembership = (circle: Circle, iJoined: boolean): Circle =>
  circle.iJoined === iJoined
    ? circle
    : { ...circle, iJoined, membersCount: Math.max(0, circle.membersCount + (iJoined ? 1 : -1)) };
