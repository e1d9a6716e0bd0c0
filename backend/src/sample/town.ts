import { features } from '../features/features.ts';
import { addSampleChats, addSampleCircleTalk } from './chats.ts';
import { addTownCircles, addViewedCircles } from './circles.ts';
import { addDailyThings } from './dailyThings.ts';
import { addSampleNotifications } from './notifications.ts';
import { addCast, addSampleFollows } from './people.ts';
import type { Scenario } from './Scenario.ts';
import { addTownPosts } from './townPosts.ts';
import { directTalks } from './talks/directTalks.ts';
import { groupTalks } from './talks/groupTalks.ts';

/** Some forty people with their circles, posts, chats and notifications: for looking at, and for speed. */
export const town: Scenario = (site) => {
  const { data } = site;
  addCast(data);
  addSampleFollows(data);
  addTownCircles(data);
  addViewedCircles(data);
  addSampleChats(site, [...directTalks, ...groupTalks]);
  addSampleCircleTalk(site);
  addSampleNotifications(data);
  addTownPosts(data);
  addDailyThings(data);
  // Last, so that nothing they add changes what is drawn by chance above.
  for (const { addToTown } of features) addToTown?.(site);
};
