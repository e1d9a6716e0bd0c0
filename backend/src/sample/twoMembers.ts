import { addSampleChats, findSampleChat } from './chats.ts';
import { addSampleCircle } from './circles.ts';
import { addTownPeople } from './people.ts';
import type { Scenario } from './Scenario.ts';

/**
 * Ann and Ben, their direct chat with two messages that Ann hasn't read, and a circle without posts, which Ann directs.
 */
export const twoMembers: Scenario = (site) => {
  addTownPeople(site.data, ['ann', 'ben']);
  addSampleCircle(site.data, 'street food', { ann: 'DIRECTOR', ben: 'MEMBER' });
  addSampleChats(site, [findSampleChat('ann', 'ben')]);
};
