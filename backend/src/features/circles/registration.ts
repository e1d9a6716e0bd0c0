import type { Feature } from '../Feature.ts';
import { banning } from './banning.ts';
import { changing } from './changing.ts';
import { circles } from './circles.ts';
import { discordWebhooks } from './discord.ts';
import { circleGroupQueries } from './groups.ts';
import { inviting } from './inviting.ts';
import { joining } from './joining.ts';
import { members } from './members.ts';
import { leaving } from './leaving.ts';
import { circlePosts } from './posts.ts';
import { recommending } from './recommending.ts';
import { roles } from './roles.ts';
import { addCabinTroubles } from './sample/cabinTroubles.ts';
import { addRobloxCircle } from './sample/robloxCircle.ts';
import { addTownRoles } from './sample/townRoles.ts';
import { searching } from './searching.ts';
import { viewing } from './viewing.ts';
import { blacklistedWords } from './words.ts';

export const circlesFeature: Feature = {
  resolvers: {
    banning,
    blacklistedWords,
    changing,
    circles,
    discordWebhooks,
    circleGroupQueries,
    inviting,
    joining,
    members,
    leaving,
    circlePosts,
    recommending,
    roles,
    searching,
    viewing,
  },
  addToTown(site) {
    addTownRoles(site);
    addCabinTroubles(site);
    addRobloxCircle(site);
  },
};
