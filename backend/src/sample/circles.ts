import { addChat } from '../data/chats.ts';
import { addToCircle, type Circle } from '../data/circles.ts';
import type { Data } from '../data/data.ts';
import { Seeded } from '../Seeded.ts';
import { daysAgo } from './ago.ts';
import { personId } from './people.ts';
import { sampleId } from './sampleId.ts';

type Traits = Partial<Pick<Circle, 'kind' | 'visibility' | 'languageCode' | 'isVerified'>> & {
  off?: string[];
};

interface Row {
  name: string;
  image: string;
  group: string;
  description: string;
  rules: string;
  /** User name; by turns when left out. */
  director?: string;
  traits?: Traits;
}

const kindness = 'be kind, stay on topic, no selling';

export const circleRows: Row[] = [
  {
    name: 'street food',
    image: '🍜',
    group: 'food',
    description: 'stalls, carts and the people behind them. tell us what to order',
    rules: '1. say where it is\n2. no chains\n3. be kind',
    traits: { isVerified: true },
  },
  {
    name: 'film cameras',
    image: '📷',
    group: 'making',
    description: 'grain, light leaks and one lost roll too many',
    rules: 'your own photos only. name the film if you know it',
  },
  {
    name: 'night sky',
    image: '🌌',
    group: 'outdoors',
    description: 'what to see tonight, with or without a telescope',
    rules: 'no exact addresses of dark spots, keep them dark',
    traits: { kind: 'DEMOCRATIC' },
  },
  {
    name: 'slow bread',
    image: '🍞',
    group: 'food',
    description: 'sourdough, failures welcome',
    rules: kindness,
    traits: { kind: 'DEMOCRATIC' },
  },
  {
    name: 'city bikes',
    image: '🚲',
    group: 'outdoors',
    description: 'quiet routes, loud bells, shared tools',
    rules: kindness,
  },
  {
    name: 'balcony gardens',
    image: '🪴',
    group: 'making',
    description: 'three square metres of jungle',
    rules: 'swap, don’t sell',
  },
  {
    name: 'bad puns',
    image: '🥁',
    group: 'fun',
    description: 'you have been warned',
    rules: 'groaning is applause',
    traits: { off: ['LinkPosts', 'Comments'] },
  },
  {
    name: 'indie games',
    image: '🎮',
    group: 'fun',
    description: 'small teams, big hearts, unfinished demos',
    rules: 'mark spoilers',
  },
  {
    name: 'cozy reads',
    image: '📚',
    group: 'culture',
    description: 'one book a month, tea every day',
    rules: 'no endings before the 25th',
    traits: { visibility: 'CLOSED' },
  },
  {
    name: 'vinyl sundays',
    image: '🎶',
    group: 'culture',
    description: 'a side each, then coffee',
    rules: kindness,
    traits: { off: ['Chatting'] },
  },
  {
    name: 'fotografía urbana',
    image: '🌆',
    group: 'making',
    description: 'calles, sombras y paciencia',
    rules: 'respeta a la gente en tus fotos',
    traits: { languageCode: 'es' },
  },
  {
    name: 'the lindqvist cabin',
    image: '🏕️',
    group: 'outdoors',
    description: 'who has the keys, who brings the firewood',
    rules: 'last one out feeds the birds',
    director: 'ann',
    traits: { visibility: 'PRIVATE' },
  },
];

/** The first two people are in all of them, so that whoever signs in as one finds something to do. */
export function addSampleCircles(data: Data, rows = circleRows) {
  const people = [...data.people.keys()];
  for (const [place, row] of rows.entries()) {
    const random = new Seeded(row.name);
    const circleId = sampleId('circle', row.name);
    const chat = addChat(data, { id: sampleId('chat', row.name), type: 'CIRCLE', circleId, people: [] });
    const { off = [], ...traits } = row.traits ?? {};
    const circle: Circle = {
      id: circleId,
      name: row.name,
      description: row.description,
      image: row.image,
      imageFile: '',
      coverImageFile: `/media/scenes/${encodeURIComponent(row.name)}/1200x600.svg`,
      languageCode: 'en',
      rulesText: row.rules,
      kind: 'DIRECTOR',
      visibility: 'OPENED',
      isVerified: false,
      viewsCount: random.below(40_000),
      group: sampleId('group', row.group),
      createdAt: daysAgo(data, random.between(100, 600)),
      chatId: chat.id,
      switchedOff: new Set(off),
      members: new Map(),
      banned: new Map(),
      customRoles: [],
      seeds: new Map(),
      blacklistedWords: new Set(),
      ...traits,
    };
    data.circles.set(circle.id, circle);
    const popularity = circle.visibility === 'PRIVATE' ? 0.15 : random.between(0.3, 0.8);
    const directorId = row.director ? personId(row.director) : people[place % people.length];
    for (const [i, id] of people.entries()) {
      const isDirector = id === directorId;
      if (!isDirector && i > 1 && !random.chance(popularity)) continue;
      const role = isDirector ? 'DIRECTOR' : random.chance(0.08) ? 'MODERATOR' : 'MEMBER';
      addToCircle(data, circle, id, { role, joinedAt: daysAgo(data, random.between(3, 90)) });
      circle.seeds.set(id, isDirector ? 1000 : random.below(120));
    }
  }
}

/** Everybody has looked at some of their circles lately. */
export function addViewedCircles(data: Data) {
  for (const id of data.people.keys()) {
    const joined = [...data.circles.values()].filter(({ members }) => members.has(id));
    const random = new Seeded(`viewed by ${id}`);
    data.viewedCircles.set(id, new Set(Array.from({ length: 9 }, () => random.pick(joined).id)));
  }
}
