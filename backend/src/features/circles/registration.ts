/*
 * Gathers the resolvers for circles into one feature object and supplies the sample data that the
 * feature adds to the town. The resolvers are grouped per topic, and the scenarios run one after
 * the other on the same site.
 */
import type { Feature } from '../Feature.ts';
import { banningMembers } from './banningMembers.ts';
import { editingCircles } from './editingCircles.ts';
import { circles } from './circles.ts';
import { discordWebhooks } from './discordWebhooks.ts';
import { circleGroupQueries } from './circleGroups.ts';
import { invitableUsers } from './invitableUsers.ts';
import { joiningCircles } from './joiningCircles.ts';
import { members } from './members.ts';
import { leavingCircles } from './leavingCircles.ts';
import { circlePosts } from './circlePosts.ts';
import { recommendingCircles } from './recommendingCircles.ts';
import { roles } from './roles.ts';
import { addThingsToModerate } from './sample/circleToModerate.ts';
import { addRobloxCircle } from './sample/robloxCircle.ts';
import { addTownRoles } from './sample/townRoles.ts';
import { searchingCircles } from './searchingCircles.ts';
import { viewingCircles } from './viewingCircles.ts';
import { blacklistedWords } from './blacklistedWords.ts';

export const circlesFeature: Feature = {
  resolvers: {
    banningMembers,
    blacklistedWords,
    editingCircles,
    circles,
    discordWebhooks,
    circleGroupQueries,
    invitableUsers,
    joiningCircles,
    members,
    leavingCircles,
    circlePosts,
    recommendingCircles,
    roles,
    searchingCircles,
    viewingCircles,
  },
  // The site must already contain the circles "one thing a day" and "the lindqvist cabin": the
  // first two scenarios look them up and refuse to go on without them.
  addToTown(site) {
    addTownRoles(site);
    addThingsToModerate(site);
    addRobloxCircle(site);
  },
};
