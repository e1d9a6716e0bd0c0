/*
 * Adds one circle, its two members and a private slice to the given data. The circle is made
 * first, since the memberships need the returned record and the slice needs its id.
 */
import { addCircle, addToCircle } from '../../../data/circles.ts';
import { addSlice } from '../../../data/slices.ts';
import { daysAgo } from '../../../sample/ago.ts';
import { personId } from '../../../sample/people.ts';
import { sampleId } from '../../../sample/sampleId.ts';
import type { Scenario } from '../../../sample/Scenario.ts';

/** Adds a circle for the developer menu's list of features. Ann directs it, and Ben has a private slice in it. */
export const addCircleWithSlice: Scenario = ({ data }) => {
  const circle = addCircle(data, {
    id: '00000000-0000-4000-8000-000000000002',
    chatId: sampleId('chat', 'random circle'),
    name: 'random circle',
    description: 'whatever comes to mind',
    image: '🎲',
    rulesText: 'there is no second rule',
    group: sampleId('group', 'fun'),
    createdAt: daysAgo(data, 40),
  });
  // Joining 30 days ago keeps both memberships younger than the circle, which is 40 days old.
  for (const [username, role] of [
    ['ann', 'DIRECTOR'],
    ['ben', 'MEMBER'],
  ] as const)
    addToCircle(data, circle, personId(username), { role, joinedAt: daysAgo(data, 30) });
  // Only Ben is passed as a participant. Ann stays outside the slice.
  addSlice(
    data,
    {
      id: 'sliceId',
      chatId: sampleId('chat', 'slice name'),
      circleId: circle.id,
      name: 'slice name',
      description: 'for those who like it quiet',
      isPrivate: true,
    },
    [personId('ben')],
  );
};
