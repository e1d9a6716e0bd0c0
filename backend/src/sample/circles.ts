import { addToCircle, type Circle } from '../data/circles.ts';
import type { Chat } from '../data/chats.ts';
import type { Data } from '../data/data.ts';
import { daysAgo, sampleId, Seeded } from './Seeded.ts';

type Traits = Partial<Pick<Circle, 'kind' | 'visibility' | 'languageCode' | 'isVerified'>> & {
  off?: string[];
};

interface Row {
  name: string;
  image: string;
  group: string;
  description: string;
  rules: string;
  /** What its members say in the chat. */
  talk: string[];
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
    talk: [
      'the dumpling lady is back on the corner by the station!!',
      'how spicy is “medium” there? asking for my future self',
      'medium is a threat',
      'just had the best arepa of my life out of a car boot',
      'bring cash, the card reader has opinions',
      'who is around on saturday? I want to try the new satay place',
      'me! 7 pm?',
      'sold out at half past six last week, come early',
    ],
    traits: { isVerified: true },
  },
  {
    name: 'film cameras',
    image: '📷',
    group: 'making',
    description: 'grain, light leaks and one lost roll too many',
    rules: 'your own photos only. name the film if you know it',
    talk: [
      'scans are in, half the roll is my thumb',
      'best thumb of the year so far',
      'does anybody still have expired slide film?',
      'the shop on the canal found a whole box from 2004',
      'metering for the shadows changed my life',
    ],
  },
  {
    name: 'night sky',
    image: '🌌',
    group: 'outdoors',
    description: 'what to see tonight, with or without a telescope',
    rules: 'no exact addresses of dark spots, keep them dark',
    talk: [
      'clear from eleven on, the moon sets at midnight',
      'saw four meteors while taking out the bins',
      'is that bright thing over the roofs jupiter?',
      'it is! look for the four tiny dots beside it',
      'clouds. again. I blame the new telescope',
    ],
    traits: { kind: 'DEMOCRATIC' },
  },
  {
    name: 'slow bread',
    image: '🍞',
    group: 'food',
    description: 'sourdough, failures welcome',
    rules: kindness,
    talk: [
      'my starter doubled in three hours, should I be afraid',
      'yes',
      'crumb shot tomorrow, it has to cool first. I am being so strong',
      'rye people, how wet is too wet?',
      'if you can pour it, it is a pancake',
    ],
    traits: { kind: 'DEMOCRATIC' },
  },
  {
    name: 'city bikes',
    image: '🚲',
    group: 'outdoors',
    description: 'quiet routes, loud bells, shared tools',
    rules: kindness,
    talk: [
      'the bridge is closed until thursday, take the tunnel',
      'my chain jumped off in front of the whole café',
      'tool night on wednesday, I bring the stand',
      'found a route home with only one hill!',
    ],
  },
  {
    name: 'balcony gardens',
    image: '🪴',
    group: 'making',
    description: 'three square metres of jungle',
    rules: 'swap, don’t sell',
    talk: [
      'who wants tomato seedlings? I have forty. forty.',
      'the basil forgave me',
      'slugs on the fourth floor. how.',
      'they take the stairs',
    ],
  },
  {
    name: 'bad puns',
    image: '🥁',
    group: 'fun',
    description: 'you have been warned',
    rules: 'groaning is applause',
    talk: [
      'I used to be a baker but I couldn’t make enough dough',
      'leave.',
      'my calendar’s days are numbered',
      'somebody close this circle',
    ],
    traits: { off: ['LinkPosts'] },
  },
  {
    name: 'indie games',
    image: '🎮',
    group: 'fun',
    description: 'small teams, big hearts, unfinished demos',
    rules: 'mark spoilers',
    talk: [
      'demo is up! the fishing part is a bit haunted',
      'played it till two, the fish talked back',
      'that is a feature',
      'looking for somebody who draws pixel clouds',
    ],
  },
  {
    name: 'cozy reads',
    image: '📚',
    group: 'culture',
    description: 'one book a month, tea every day',
    rules: 'no endings before the 25th',
    talk: [
      'page 90 and I already miss everybody in it',
      'vote for next month: lighthouse or library?',
      'lighthouse!',
      'why not a library in a lighthouse',
    ],
    traits: { visibility: 'CLOSED' },
  },
  {
    name: 'vinyl sundays',
    image: '🎶',
    group: 'culture',
    description: 'a side each, then coffee',
    rules: kindness,
    talk: [
      'side b is criminally good',
      'found it for two coins at the flea market',
      'who brings the spare needle?',
    ],
    traits: { off: ['Chatting'] },
  },
  {
    name: 'fotografía urbana',
    image: '🌆',
    group: 'making',
    description: 'calles, sombras y paciencia',
    rules: 'respeta a la gente en tus fotos',
    talk: ['la luz de las seis no perdona', '¿salida el sábado por el centro?', 'yo llevo café'],
    traits: { languageCode: 'es' },
  },
  {
    name: 'the lindqvist cabin',
    image: '🏕️',
    group: 'outdoors',
    description: 'who has the keys, who brings the firewood',
    rules: 'last one out feeds the birds',
    talk: [
      'the roof survived the storm',
      'I left soup in the freezer',
      'there is no soup in the freezer',
      'it was good soup',
    ],
    director: 'ann',
    traits: { visibility: 'PRIVATE' },
  },
];

/** The first two people are in all of them, so that whoever signs in as one finds something to do. */
export function addSampleCircles(data: Data, rows = circleRows) {
  const people = [...data.people.keys()];
  for (const [place, row] of rows.entries()) {
    const random = new Seeded(row.name);
    const chat: Chat = {
      id: sampleId('chat', row.name),
      type: 'CIRCLE',
      name: '',
      circleId: sampleId('circle', row.name),
      participants: new Map(),
      messages: [],
      messagesEver: 0,
    };
    const { off = [], ...traits } = row.traits ?? {};
    const circle: Circle = {
      id: chat.circleId!,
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
    data.chats.set(chat.id, chat);
    data.circles.set(circle.id, circle);
    const popularity = circle.visibility === 'PRIVATE' ? 0.15 : random.between(0.3, 0.8);
    const directorId = row.director ? sampleId('person', row.director) : people[place % people.length];
    for (const [i, id] of people.entries()) {
      const isDirector = id === directorId;
      if (!isDirector && i > 1 && !random.chance(popularity)) continue;
      const role = isDirector ? 'DIRECTOR' : random.chance(0.08) ? 'MODERATOR' : 'MEMBER';
      addToCircle(data, circle, id, { role, joinedAt: daysAgo(data, random.between(3, 90)) });
      circle.seeds.set(id, isDirector ? 1000 : random.below(120));
    }
  }
}
