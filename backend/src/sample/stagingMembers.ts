import { addSampleChats } from './chats.ts';
import { addSamplePerson } from './people.ts';
import type { Scenario } from './Scenario.ts';

/** Two people who exist only on the second back end, which the app uses in the environment "staging". */
export const stagingMembers: Scenario = (site) => {
  addSamplePerson(site.data, 'vera', { fullName: 'Vera Lund', phone: '+12025550151', languages: ['en'] });
  addSamplePerson(site.data, 'otis', { fullName: 'Otis Reed', phone: '+12025550152', languages: ['en'] });
  const lines = `
      0 does it work over there too?
      1 so far nothing has caught fire`;
  addSampleChats(site, [{ usernames: ['vera', 'otis'], lines, lastMinutesAgo: 12, unread: 1 }]);
};
