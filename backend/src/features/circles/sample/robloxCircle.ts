/*
 * Builds one democratic circle with a director, two candidates and a pod that is switched on
 * there. The circle comes first, since the memberships, seeds, votes and the pod all refer to it.
 */
import { addCircle, addToCircle } from '../../../data/circles.ts';
import { daysAgo } from '../../../sample/ago.ts';
import { addSamplePerson, personId } from '../../../sample/people.ts';
import type { Scenario } from '../../../sample/Scenario.ts';
import { sampleId } from '../../../sample/sampleId.ts';
import { addPod } from '../../pods/pods.ts';

/** Adds a circle for the developer menu's list of features. Ann directs it; Ben and `obby_builder` are candidates. */
export const addRobloxCircle: Scenario = ({ data }) => {
  const builder = addSamplePerson(data, 'obby_builder', { id: '00000000-0000-4000-8000-000000000003' });
  const circle = addCircle(data, {
    id: '00000000-0000-4000-8000-000000000001',
    chatId: sampleId('chat', '#roblox'),
    name: '#roblox',
    description: 'courses to fall off, and who fell first',
    image: '🧱',
    kind: 'DEMOCRATIC',
    group: sampleId('group', 'fun'),
    createdAt: daysAgo(data, 60),
  });
  const ann = personId('ann');
  const ben = personId('ben');
  addToCircle(data, circle, ann, { role: 'DIRECTOR', joinedAt: daysAgo(data, 50) });
  // Both candidates join ten days after Ann, start with 300 seeds and vote for themselves, so they
  // are level with one vote each.
  for (const id of [ben, builder.id]) {
    addToCircle(data, circle, id, { role: 'MEMBER', joinedAt: daysAgo(data, 40) });
    circle.seeds.set(id, 300);
    circle.votes.set(id, id);
  }
  // Ann has more seeds than either candidate, but no vote is recorded for her.
  circle.seeds.set(ann, 700);
  // The pod's set of circles holds just this one.
  addPod(data, {
    id: '00000000-0000-4000-8000-000000000004',
    name: 'AI Image Generator',
    description: 'draws what you say, and now and then what you mean',
    imageUrl: '/media/aurora/AI%20Image%20Generator/400x400.webp',
    createdAt: daysAgo(data, 300),
    circles: new Set([circle.id]),
  });
};
