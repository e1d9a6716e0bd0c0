/*
 * Fills the town with 200 circles in 20 groups, enough to try out discovery with full lists. Each
 * circle combines a topic, which decides its group and image, with a kind. Member counts vary with
 * the position of both, so sorting by size has a visible effect.
 */
import { addCircle, addToCircle } from '../../../data/circles.ts';
import { circleId } from '../../../sample/circles.ts';
import { townPeople, personId } from '../../../sample/people.ts';
import { town } from '../../../sample/town.ts';
import type { Scenario } from '../../../sample/Scenario.ts';
import { circleGroups, createSampleGroup } from '../../circles/circleGroups.ts';

const topics = [
  ['paper', '📜'],
  ['clay', '🏺'],
  ['rivers', '🛶'],
  ['cheese', '🧀'],
  ['robots', '🤖'],
  ['sewing', '🧵'],
  ['birds', '🐦'],
  ['trains', '🚂'],
  ['chess', '♟️'],
  ['cactus', '🌵'],
  ['surfing', '🏄'],
  ['theatre', '🎭'],
  ['coffee', '☕'],
  ['mountains', '⛰️'],
  ['maps', '🗺️'],
  ['running', '👟'],
  ['mushrooms', '🍄'],
  ['jazz', '🎷'],
  ['kites', '🪁'],
  ['volcanoes', '🌋'],
] as const;
const kinds = ['beginners', 'swap', 'daily', 'art', 'history', 'tools', 'questions', 'trips', 'news', 'club'];

/** The town, but with 20 groups of ten circles each to discover. */
export const manyGroups: Scenario = (site) => {
  const { data } = site;
  town(site);
  // Empties the list in place, so only the groups pushed below remain in it.
  circleGroups(data).splice(0);
  for (const [i, [topic, image]] of topics.entries()) {
    const group = createSampleGroup(topic);
    circleGroups(data).push(group);
    for (const [j, kind] of kinds.entries()) {
      const name = `${topic} ${kind}`;
      // The ID and the cover image both derive from the name, so names must be unique. Encoding
      // turns "paper swap" into "paper%20swap" in the path.
      const circle = addCircle(data, {
        id: circleId(name),
        name,
        description: `${kind} for everybody who thinks of ${topic} too often`,
        image,
        coverImageFile: `/media/scenes/${encodeURIComponent(name)}/1200x600.webp`,
        group: group.groupId,
      });
      // Skips the first `i + j` people and makes the next one director. "paper beginners" (0 + 0)
      // has everyone, while "clay daily" (1 + 2) starts with the fourth person. The last circle,
      // "volcanoes club", skips 28 people.
      for (const [k, username] of townPeople.entries())
        if (k >= i + j)
          addToCircle(data, circle, personId(username), {
            role: k === i + j ? 'DIRECTOR' : 'MEMBER',
            joinedAt: data.now(),
          });
    }
  }
};
