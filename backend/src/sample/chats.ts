import { addMessage, type Chat } from '../data/chats.ts';
import type { Data } from '../data/data.ts';
import { circleRows } from './circles.ts';
import { minutesAgo, sampleId, Seeded } from './Seeded.ts';

interface Talk {
  /** User names, the first one began it. */
  between: string[];
  name?: string;
  /** Each line begins with the place of its writer: "0 hello". */
  lines: string[];
  lastMinutesAgo: number;
  /** How many of the last lines the first person hasn't read. */
  unread: number;
}

export const talks: Talk[] = [
  {
    between: ['ann', 'ben'],
    lines: [
      '0 did the loaf survive the train?',
      '1 it arrived as crumbs, I ate it with a spoon',
      '0 so… a success',
      '1 ten out of ten. next time I bring a box',
      '1 are you coming on saturday?',
      '1 cleo says she has a spare ticket',
    ],
    lastMinutesAgo: 6,
    unread: 2,
  },
  {
    between: ['ann', 'cleo'],
    lines: [
      '1 I need a photo of a moon. not the moon. a moon',
      '0 how big',
      '1 emotionally or in metres?',
      '0 sending you three, pick the sad one',
      '1 the sad one is perfect, thank you!!',
    ],
    lastMinutesAgo: 190,
    unread: 1,
  },
  {
    between: ['ann', 'yuki'],
    lines: [
      '0 is the shop with the old lenses still open?',
      '1 yes! until seven. ask for the drawer',
      '0 the drawer?',
      '1 you will know',
    ],
    lastMinutesAgo: 2_900,
    unread: 0,
  },
  {
    between: ['ann', 'oscar'],
    lines: ['1 found chanterelles, can’t say where', '0 you never say where', '1 and I never will'],
    lastMinutesAgo: 11_000,
    unread: 0,
  },
  {
    between: ['ann', 'ben', 'hana', 'freya'],
    name: 'sunday swim',
    lines: [
      '3 water is at fourteen degrees, basically a bath',
      '2 that is not a bath',
      '1 I will hold the towels. somebody has to',
      '0 nine o’clock at the pier?',
      '3 nine! bring something hot to drink',
      '2 who has the big thermos?',
    ],
    lastMinutesAgo: 48,
    unread: 2,
  },
  {
    between: ['ann', 'cleo', 'marcus'],
    lines: [
      '2 got the projector working',
      '1 finally! film night is real',
      '0 I bring popcorn and low expectations',
    ],
    lastMinutesAgo: 1_500,
    unread: 0,
  },
  {
    between: ['ben', 'kofi'],
    lines: ['0 sunday, ten kilometres?', '1 eight and pancakes', '0 deal'],
    lastMinutesAgo: 75,
    unread: 0,
  },
  {
    between: ['ben', 'amara'],
    lines: ['1 you have to try the suya place', '1 I mean today', '1 ben'],
    lastMinutesAgo: 22,
    unread: 3,
  },
];

export function addSampleChats(data: Data, rows = talks) {
  for (const { between, name = '', lines, lastMinutesAgo, unread } of rows) {
    const ids = between.map((username) => sampleId('person', username));
    const chat: Chat = {
      id: sampleId('chat', between.join(' ')),
      type: ids.length === 2 ? 'SINGLE' : 'GROUP',
      name,
      participants: new Map(),
      messages: [],
      messagesEver: 0,
    };
    const joinedAt = minutesAgo(data, lastMinutesAgo + 60 * 24 * 20);
    for (const [i, id] of ids.entries()) {
      const role = chat.type === 'GROUP' && i === 0 ? 'DIRECTOR' : 'MEMBER';
      chat.participants.set(id, { joinedAt, role, isMuted: false, readUpTo: 0 });
    }
    data.chats.set(chat.id, chat);
    say(
      data,
      chat,
      lines.map((line) => ({ authorId: ids[Number(line[0])]!, content: line.slice(2) })),
      lastMinutesAgo,
    );
    for (const [i, participant] of [...chat.participants.values()].entries())
      participant.readUpTo = chat.messagesEver - (i === 0 ? unread : 0);
  }
}

/** Lets the members of each circle say its lines. About half of them have read it all. */
export function addSampleCircleTalk(data: Data) {
  for (const circle of data.circles.values()) {
    const chat = data.chats.get(circle.chatId)!;
    const random = new Seeded(chat.id);
    const members = [...circle.members.keys()];
    const written = (circleRows.find(({ name }) => name === circle.name)?.talk ?? []).map((content) => ({
      authorId: random.pick(members),
      content,
    }));
    say(data, chat, written, random.between(5, 3000));
    for (const participant of chat.participants.values())
      participant.readUpTo = Math.max(0, chat.messagesEver - (random.chance(0.5) ? 0 : 1 + random.below(4)));
  }
}

function say(
  data: Data,
  chat: Chat,
  written: { authorId: string; content: string }[],
  lastMinutesAgo: number,
) {
  for (const [i, { authorId, content }] of written.entries()) {
    const createdAt = minutesAgo(data, lastMinutesAgo + (written.length - 1 - i) * 7);
    addMessage(data, chat, { id: sampleId(chat.id, String(i)), authorId, content, createdAt });
  }
}
