import type { Feature } from '../Feature.ts';
import { circles } from './circles.ts';
import { joining } from './joining.ts';
import { members } from './members.ts';
import { leaving } from './leaving.ts';
import { postsOfCircles } from './posts.ts';
import { recommending } from './recommending.ts';
import { addTownRoles } from './sample/townRoles.ts';
import { viewing } from './viewing.ts';

export const circlesFeature: Feature = {
  answers: {
    circles,
    joining,
    members,
    leaving,
    postsOfCircles,
    recommending,
    viewing,
  },
  addToTown: addTownRoles,
};
