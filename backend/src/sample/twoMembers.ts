import { addSampleChats, findSampleChat } from './chats.ts';
import { addSampleCircle } from './circles.ts';
import { addTownPeople } from './people.ts';
import type { Scenario } from './Scenario.ts';

/**
 * Ann and Ben, their direct chat, in which Ann hasn't read the last two messages, and a circle without posts, which Ann
 * directs.
 */
export const twoMembers: Scenario = (site) => {
  addTownPeople(site.data, ['ann', 'ben']);
  addSampleCircle(site.data, 'street food', { ann: 'DIRECTOR', ben: 'MEMBER' });
  addSampleChats(site, [findSampleChat('ann', 'ben')]);
};
