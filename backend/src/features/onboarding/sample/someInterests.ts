import { addSampleCircle } from '../../../sample/circles.ts';
import { addTownPeople } from '../../../sample/people.ts';
import type { Scenario } from '../../../sample/Scenario.ts';
import { twoMembers } from '../../../sample/twoMembers.ts';
import { addSampleInterests } from './sampleInterests.ts';

/** What a new user needs: interests, three circles that match some of them, and a few people to follow. */
export const someInterests: Scenario = (site) => {
  twoMembers(site);
  addTownPeople(site.data, ['cleo', 'kofi', 'hana']);
  addSampleCircle(site.data, 'vinyl sundays', { ben: 'DIRECTOR' });
  addSampleCircle(site.data, 'film cameras', { ben: 'DIRECTOR' });
  addSampleInterests(site.data);
};
