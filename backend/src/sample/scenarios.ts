import type { Data } from '../data/data.ts';
import { addSampleChats, addSampleCircleTalk, talks } from './chats.ts';
import { addSampleCircles, circleRows } from './circles.ts';
import { addSampleNotifications } from './notifications.ts';
import { addSampleFollows, addSamplePeople } from './people.ts';

/** States to start from, by name. Ann and Ben are in all of them. */
export const scenarios = {
  /** Some forty people with their circles, chats and notifications. */
  town(data: Data) {
    addSamplePeople(data);
    addSampleFollows(data);
    addSampleCircles(data);
    addSampleChats(data);
    addSampleCircleTalk(data);
    addSampleNotifications(data);
  },
  /** Ann and Ben, their direct chat with two messages that Ann hasn't read, and one quiet circle that Ann directs. */
  'two-members'(data: Data) {
    addSamplePeople(data, 2);
    addSampleCircles(data, circleRows.slice(0, 1));
    addSampleChats(data, talks.slice(0, 1));
  },
};

export type Scenario = keyof typeof scenarios;
