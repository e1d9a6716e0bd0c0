import type { Data } from '../data/data.ts';
import { addSampleChats, addSampleCircleTalk } from './chats.ts';
import { addSampleCircles, addViewedCircles, circleRows } from './circles.ts';
import { addKnownPosts } from './knownPosts.ts';
import { addLongTalk } from './longTalk.ts';
import { addSampleNotifications } from './notifications.ts';
import { addSampleFollows, addSamplePeople } from './people.ts';
import { addSamplePosts } from './townPosts.ts';
import { directTalks } from './talks/directTalks.ts';
import { groupTalks } from './talks/groupTalks.ts';

/** States to start from, by name. Ann and Ben are in all of them. */
export const scenarios = {
  /** Some forty people with their circles, chats and notifications. */
  town(data: Data, appUrl: string) {
    addSamplePeople(data);
    addSampleFollows(data);
    addSampleCircles(data);
    addViewedCircles(data);
    addSampleChats({ data, appUrl }, [...directTalks, ...groupTalks]);
    addSampleCircleTalk({ data, appUrl });
    addLongTalk({ data, appUrl });
    addSampleNotifications(data);
    data.fillPostsLater(() => addSamplePosts(data));
  },
  /** Ann and Ben, their direct chat with two messages that Ann hasn't read, and one quiet circle that Ann directs. */
  'two-members'(data: Data, appUrl: string) {
    addSamplePeople(data, 2);
    addSampleCircles(data, circleRows.slice(0, 1));
    addSampleChats({ data, appUrl }, directTalks.slice(0, 1));
  },
  /** The same two and their circle, with a handful of posts: `knownPosts.ts`. */
  posts(data: Data, appUrl: string) {
    scenarios['two-members'](data, appUrl);
    data.fillPostsLater(() => addKnownPosts(data));
  },
  /** Ann, Ben and Cleo with direct chats, a group chat that has every kind of message, and two circles: one is silent. */
  chats(data: Data, appUrl: string) {
    addSamplePeople(data, 3);
    addSampleCircles(
      data,
      circleRows.filter(({ name }) => ['street food', 'vinyl sundays'].includes(name)),
    );
    addSampleChats({ data, appUrl }, [...directTalks.slice(0, 2), ...groupTalks.slice(0, 1)]);
    data.fillPostsLater(() => addKnownPosts(data));
  },
};

export type Scenario = keyof typeof scenarios;
