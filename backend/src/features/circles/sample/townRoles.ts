/*
 * Provides a helper that creates a role and hands it out, and uses it to decorate two circles of
 * the town. The first circle must already exist; the second, "town notices", is created here, with
 * posting withheld from ordinary members and given back through a role. Its posts are added in a
 * deferred callback.
 */
import { addCircle, addToCircle, type Circle, type CustomRole, defaultRole } from '../../../data/circles.ts';
import { requireFound } from '../../../refusal.ts';
import { daysAgo } from '../../../sample/ago.ts';
import { circleId } from '../../../sample/circles.ts';
import { townPeople, personId } from '../../../sample/people.ts';
import { addPosts, text } from '../../../sample/posts.ts';
import type { Scenario } from '../../../sample/Scenario.ts';
import { sampleId } from '../../../sample/sampleId.ts';

/** Creates a role and gives it to people by user name. A person's first role is their main one. */
export function addRole(
  circle: Circle,
  fields: Pick<CustomRole, 'name'> & Partial<CustomRole>,
  holders: string[],
) {
  // The id is built from the names of the circle and the role, so a role name should be used once
  // per circle.
  const roleId = sampleId(`role in ${circle.name}`, fields.name);
  // Later spreads win: the circle's default role supplies whatever is missing, and the given
  // fields override it. A role given just a name and a color therefore has the default rights.
  circle.customRoles.push({ ...defaultRole(circle), roleId, ...fields });
  for (const username of holders)
    requireFound(circle.members.get(personId(username)), `${username} in ${circle.name}`).roleIds.push(
      roleId,
    );
}

/** Adds colored roles to "one thing a day", and a circle where only the director and people with a role can post. */
export const addTownRoles: Scenario = ({ data }) => {
  const dailyCircle = requireFound(data.circles.get(circleId('one thing a day')), 'circle of everybody');
  const regulars = ['ann', 'ben', 'cleo', 'kofi', 'hana', 'zuri', 'isaac', 'rosa'];
  // The order of these calls decides which role is the main one. Of the roles given here, Ben gets
  // "keeper" first, Ann "early bird", Olena "storyteller" and Tala "sunshine".
  addRole(dailyCircle, { name: 'keeper', emoji: '🗝️', color: 'persianGreen', canManageComments: true }, [
    'ben',
    'hana',
  ]);
  addRole(dailyCircle, { name: 'early bird', emoji: '🐦', color: 'tiger' }, regulars);
  addRole(dailyCircle, { name: 'storyteller', emoji: '📖', color: 'purple' }, ['ben', 'isaac', 'olena']);
  addRole(dailyCircle, { name: 'sunshine', emoji: '🌞', color: 'banana' }, ['ben', 'tala', 'gabi']);

  const name = 'town notices';
  const notices = addCircle(data, {
    id: circleId(name),
    chatId: sampleId('chat', name),
    name,
    description: 'what everybody should know. questions go into the chat',
    image: '📌',
    coverImageFile: `/media/scenes/${encodeURIComponent(name)}/1200x600.webp`,
    rulesText: 'only the notice board writes here',
    group: sampleId('group', 'fun'),
    viewsCount: 5200,
    createdAt: daysAgo(data, 300),
    withheldRights: new Set(['canPost']),
  });
  // Everybody joins before the role is given out, because addRole refuses Rosa if she isn't a
  // member yet.
  for (const username of townPeople)
    addToCircle(data, notices, personId(username), {
      role: username === 'isaac' ? 'DIRECTOR' : 'MEMBER',
      joinedAt: daysAgo(data, 200),
    });
  addRole(notices, { name: 'notice board', emoji: '📌', color: 'ruby', canPost: true }, ['rosa']);
  // The notices lie three days apart: 4320, 8640 and 12960 minutes ago, with 10, 11 and 12 hearts.
  // Rosa writes the second, which her role allows, and Isaac the others.
  data.fillPostsLater(() =>
    addPosts(
      data,
      [
        'the ferry is late today. the fog is not in a hurry',
        'water is off in harbour street on thursday, 9 to 11',
        'whoever lost a trombone: it is at the library',
      ].map((notice, i) => ({
        shortId: `notice000${i + 1}`,
        author: i === 1 ? 'rosa' : 'isaac',
        circle: name,
        minutesAgo: (i + 1) * 24 * 60 * 3,
        content: text(notice),
        anonymousReactions: { ':heart:': 10 + i },
      })),
    ),
  );
};
