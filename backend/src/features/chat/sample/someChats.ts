import { addSampleChats, findSampleChat } from '../../../sample/chats.ts';
import { addSampleCircle } from '../../../sample/circles.ts';
import { addKnownPosts } from '../../../sample/knownPosts.ts';
import { addTownPeople } from '../../../sample/people.ts';
import type { Scenario } from '../../../sample/Scenario.ts';

/** Ann, Ben and Cleo with direct chats, a group with every kind of message, and two circles, one with chatting off. */
export const someChats: Scenario = (site) => {
  const { data } = site;
  addTownPeople(data, ['ann', 'ben', 'cleo']);
  addSampleCircle(data, 'street food', { ann: 'DIRECTOR', ben: 'MEMBER' });
  addSampleCircle(data, 'vinyl sundays', { ann: 'MEMBER', ben: 'DIRECTOR', cleo: 'MEMBER' });
  addSampleChats(site, [
    findSampleChat('ann', 'ben'),
    findSampleChat('ann', 'cleo'),
    findSampleChat('ann', 'ben', 'cleo'),
  ]);
  addKnownPosts(data);
};
