import type { Feature } from '../Feature.ts';
import { changing } from './changing.ts';
import { circles } from './circles.ts';
import { discord } from './discord.ts';
import { groupsOfCircles } from './groups.ts';
import { joining } from './joining.ts';
import { members } from './members.ts';
import { leaving } from './leaving.ts';
import { postsOfCircles } from './posts.ts';
import { recommending } from './recommending.ts';
import { addTownRoles } from './sample/townRoles.ts';
import { viewing } from './viewing.ts';

export const circlesFeature: Feature = {
  answers: {
    changing,
    circles,
    discord,
    groupsOfCircles,
    joining,
    members,
    leaving,
    postsOfCircles,
    recommending,
    viewing,
  },
  addToTown: addTownRoles,
};
