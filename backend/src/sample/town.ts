import { features } from '../features/features.ts';
import { addSampleChats, addCircleChatMessages } from './chats.ts';
import { addTownCircles, addViewedCircles } from './circles.ts';
import { addDailyCircle } from './dailyCircle.ts';
import { addSampleNotifications } from './notifications.ts';
import { addTownPeople, addSampleFollows } from './people.ts';
import type { Scenario } from './Scenario.ts';
import { addTownPosts } from './townPosts.ts';
import { directChats } from './chats/directChats.ts';
import { groupChats } from './chats/groupChats.ts';

/** The largest scenario, for trying out the app and for measuring its performance. */
export const town: Scenario = (site) => {
  const { data } = site;
  addTownPeople(data);
  addSampleFollows(data);
  addTownCircles(data);
  addViewedCircles(data);
  addSampleChats(site, [...directChats, ...groupChats]);
  addCircleChatMessages(site);
  addSampleNotifications(data);
  addTownPosts(data);
  addDailyCircle(data);
  // Last, so that the features' additions don't affect the random choices above.
  for (const { addToTown } of features) addToTown?.(site);
};
