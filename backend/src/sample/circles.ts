/*
 * Turns a fixed table of rows into circles, either all of them with generated members or a single
 * one with given members. Ids and random draws are derived from names, so a circle looks the same
 * however it is added and doesn't depend on the rows around it. `addTownCircles` creates a circle
 * before it adds people to it, and `addViewedCircles` has to come last, because it picks from the
 * circles that people have joined.
 */
import { addCircle, addToCircle, type Circle, type CircleMember } from '../data/circles.ts';
import type { Data } from '../data/data.ts';
import { viewedCircles } from '../features/circles/viewingCircles.ts';
import { requireFound } from '../refusal.ts';
import { SeededRandom } from '../SeededRandom.ts';
import { daysAgo } from './ago.ts';
import { townPeople, personId } from './people.ts';
import { sampleId } from './sampleId.ts';

/**
 * What differs from an ordinary circle. All but `disabledOptions` are copied to the circle
 * unchanged.
 */
type Traits = Partial<Pick<Circle, 'kind' | 'visibility' | 'languageCode' | 'isVerified'>> & {
  disabledOptions?: string[];
};

interface CircleRow {
  /**
   * Serves as the key for the circle's id, its chat's id, its cover image and its random draws,
   * and for finding its lines in `circleChatLines`. Renaming a circle changes all of these.
   */
  name: string;
  /** User name. */
  director: string;
  image: string;
  /**
   * Goes through `sampleId` to become the id of the group.
   */
  group: string;
  description: string;
  rules: string;
  traits?: Traits;
}

const commonRules = 'be kind, stay on topic, no selling';

const circleRows: CircleRow[] = [
  {
    name: 'street food',
    director: 'ann',
    image: '🍜',
    group: 'food',
    description: 'stalls, carts and the people behind them. tell us what to order',
    rules: '1. say where it is\n2. no chains\n3. be kind',
    traits: { isVerified: true },
  },
  {
    name: 'film cameras',
    director: 'ben',
    image: '📷',
    group: 'making',
    description: 'grain, light leaks and one lost roll too many',
    rules: 'your own photos only. name the film if you know it',
  },
  {
    name: 'night sky',
    director: 'cleo',
    image: '🌌',
    group: 'outdoors',
    description: 'what to see tonight, with or without a telescope',
    rules: 'no exact addresses of dark spots, keep them dark',
    traits: { kind: 'DEMOCRATIC' },
  },
  {
    name: 'slow bread',
    director: 'mateo.r',
    image: '🍞',
    group: 'food',
    description: 'sourdough, failures welcome',
    rules: commonRules,
    traits: { kind: 'DEMOCRATIC' },
  },
  {
    name: 'city bikes',
    director: 'yuki',
    image: '🚲',
    group: 'outdoors',
    description: 'quiet routes, loud bells, shared tools',
    rules: commonRules,
  },
  {
    name: 'balcony gardens',
    director: 'priya',
    image: '🪴',
    group: 'making',
    description: 'three square metres of jungle',
    rules: 'swap, don’t sell',
  },
  {
    name: 'bad puns',
    director: 'jonas',
    image: '🥁',
    group: 'fun',
    description: 'you have been warned',
    rules: 'groaning is applause',
    traits: { disabledOptions: ['LinkPosts', 'Comments'] },
  },
  {
    name: 'indie games',
    director: 'amara',
    image: '🎮',
    group: 'fun',
    description: 'small teams, big hearts, unfinished demos',
    rules: 'mark spoilers',
  },
  {
    name: 'cozy reads',
    director: 'leo_f',
    image: '📚',
    group: 'culture',
    description: 'one book a month, tea every day',
    rules: 'no endings before the 25th',
    traits: {
      visibility: 'CLOSED',
      disabledOptions: ['ThoughtPosts', 'VideoPosts', 'PhotoPosts', 'LinkPosts', 'PollPosts'],
    },
  },
  {
    name: 'vinyl sundays',
    director: 'sofia',
    image: '🎶',
    group: 'culture',
    description: 'a side each, then coffee',
    rules: commonRules,
    traits: { disabledOptions: ['Chatting'] },
  },
  {
    name: 'fotografía urbana',
    director: 'minjun',
    image: '🌆',
    group: 'making',
    description: 'calles, sombras y paciencia',
    rules: 'respeta a la gente en tus fotos',
    traits: { languageCode: 'es' },
  },
  {
    name: 'the lindqvist cabin',
    director: 'ann',
    image: '🏕️',
    group: 'outdoors',
    description: 'who has the keys, who brings the firewood',
    rules: 'last one out feeds the birds',
    traits: { kind: 'DEMOCRATIC', visibility: 'PRIVATE' },
  },
];

/**
 * Chat invites use this too, so the name in an "invites" mark has to match a row's name exactly.
 */
export const circleId = (name: string) => sampleId('circle', name);

/**
 * Leaves out the row's director, since adding members is up to the callers. Takes two draws from
 * `random`, first the views and then the age, so another draw before or between them would change
 * the sample data.
 */
function addCircleFromRow(
  data: Data,
  { name, image, group, description, rules, traits = {} }: CircleRow,
  random: SeededRandom,
) {
  // `disabledOptions` is kept apart because the circle needs it as a set, while the other traits
  // are spread as they are.
  const { disabledOptions = [], ...otherTraits } = traits;
  // Circles are at least 100 days old, which keeps their creation before the join dates below, at
  // most 90 days ago.
  return addCircle(data, {
    id: circleId(name),
    chatId: sampleId('chat', name),
    name,
    description,
    image,
    coverImageFile: `/media/scenes/${encodeURIComponent(name)}/1200x600.webp`,
    rulesText: rules,
    viewsCount: random.below(40_000),
    group: sampleId('group', group),
    createdAt: daysAgo(data, random.between(100, 600)),
    disabledOptions: new Set(disabledOptions),
    ...otherTraits,
  });
}

/** Adds one of the town's circles, with only these members: `{ ann: 'DIRECTOR', ben: 'MEMBER' }`. */
export function addSampleCircle(data: Data, name: string, members: Record<string, CircleMember['role']>) {
  const row = requireFound(
    circleRows.find((each) => each.name === name),
    `sample circle called ${name}`,
  );
  // The same seed as in `addTownCircles` gives the circle the same views and age there and here.
  const circle = addCircleFromRow(data, row, new SeededRandom(name));
  // The row's director doesn't join unless `members` names them.
  for (const [username, role] of Object.entries(members))
    addToCircle(data, circle, personId(username), { role, joinedAt: daysAgo(data, 30) });
}

/** Adds the town's circles. Ann and Ben are in all of them, so that signing in as one of them shows a lot. */
export function addTownCircles(data: Data) {
  for (const row of circleRows) {
    const random = new SeededRandom(row.name);
    const circle = addCircleFromRow(data, row, random);
    // A private circle skips this draw and gets about 15% of the people, others between 30% and
    // 80%.
    const popularity = circle.visibility === 'PRIVATE' ? 0.15 : random.between(0.3, 0.8);
    for (const [i, username] of townPeople.entries()) {
      const isDirector = username === row.director;
      // Relies on Ann and Ben being the first two in `townPeople`. They and the director join
      // without a draw. In "the lindqvist cabin", Ann directs, Ben joins by his position, and
      // everybody else has a chance of 0.15.
      if (!isDirector && i > 1 && !random.chance(popularity)) continue;
      const role = isDirector ? 'DIRECTOR' : random.chance(0.08) ? 'MODERATOR' : 'MEMBER';
      const id = personId(username);
      addToCircle(data, circle, id, { role, joinedAt: daysAgo(data, random.between(3, 90)) });
      // Other members get fewer than 120 seeds, so the director is far ahead in each circle.
      circle.seeds.set(id, isDirector ? 1000 : random.below(120));
    }
  }
}

/** Gives everybody some recently viewed circles. */
export function addViewedCircles(data: Data) {
  for (const id of data.people.keys()) {
    // Takes for granted that everybody is in at least one circle, as there would be nothing to
    // pick from otherwise.
    const joinedCircles = [...data.circles.values()].filter(({ members }) => members.has(id));
    const random = new SeededRandom(`viewed by ${id}`);
    // The nine picks can repeat and the set drops duplicates, so a person has at most nine viewed
    // circles. Somebody who has joined only two ends up with one or two. Any earlier set for that
    // person is replaced.
    viewedCircles(data).set(id, new Set(Array.from({ length: 9 }, () => random.pick(joinedCircles).id)));
  }
}
