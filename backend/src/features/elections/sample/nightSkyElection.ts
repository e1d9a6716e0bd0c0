import { addToCircle } from '../../../data/circles.ts';
import { requireFound } from '../../../refusal.ts';
import { daysAgo } from '../../../sample/ago.ts';
import { circleId } from '../../../sample/circles.ts';
import { personId } from '../../../sample/people.ts';
import type { Scenario } from '../../../sample/Scenario.ts';

/** Results in 1,200 votes for Cleo, 1,000 for Kofi, and 500, 200 and 100 for the others. */
const voters: [username: string, seeds: number, choice?: string][] = [
  ['ann', 1500],
  ['ben', 200, 'cleo'],
  ['cleo', 1000, 'cleo'],
  ['kofi', 600, 'kofi'],
  ['hana', 400, 'kofi'],
  ['yuki', 500, 'hana'],
  ['priya', 200, 'yuki'],
  ['jonas', 100, 'ben'],
];

/** Adds an election to "night sky", where Ann hasn't voted yet. In "film cameras", all of her seeds are locked. */
export const addNightSkyElection: Scenario = ({ data }) => {
  const circle = requireFound(data.circles.get(circleId('night sky')), 'circle');
  for (const [username, seeds, choice] of voters) {
    const id = personId(username);
    if (!circle.members.has(id))
      addToCircle(data, circle, id, { role: 'MEMBER', joinedAt: daysAgo(data, 20) });
    circle.seeds.set(id, seeds);
    if (choice) circle.votes.set(id, personId(choice));
  }
  const cameras = requireFound(data.circles.get(circleId('film cameras')), 'circle');
  cameras.seeds.set(personId('ann'), 40);
  cameras.lockedSeeds.set(personId('ann'), 40);
};
