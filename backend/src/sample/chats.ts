import { addChat } from '../data/chats.ts';
import { requireFound } from '../refusal.ts';
import { SeededRandom } from '../SeededRandom.ts';
import type { Site } from '../services.ts';
import { minutesAgo } from './ago.ts';
import { personId } from './people.ts';
import { sampleId } from './sampleId.ts';
import { circleTalks } from './talks/circleTalks.ts';
import { directTalks } from './talks/directTalks.ts';
import { groupTalks } from './talks/groupTalks.ts';
import { writeLater } from './talks/writeLater.ts';
import { writeTalk, type SampleChat } from './talks/writeTalk.ts';

/** Finds one of the town's chats by all of its participants, in the order of `SampleChat.between`. */
export function talkOf(...usernames: string[]): SampleChat {
  const names = usernames.join();
  const talk = [...directTalks, ...groupTalks].find(({ between }) => between.join() === names);
  return requireFound(talk, `sample chat of ${names}`);
}

export function addSampleChats(site: Site, talks: SampleChat[]) {
  for (const { between, name, lines, lastMinutesAgo, unread } of talks) {
    const people = between.map(personId);
    const chat = addChat(site.data, {
      id: sampleId('chat', between.join(' ')),
      type: people.length === 2 ? 'SINGLE' : 'GROUP',
      name,
      people,
      joinedAt: minutesAgo(site.data, lastMinutesAgo + 60 * 24 * 20),
    });
    const lastAt = Date.parse(minutesAgo(site.data, lastMinutesAgo));
    writeLater(chat, countLines(lines), () => writeTalk(site, chat, people, lines, lastAt));
    for (const [i, participant] of [...chat.participants.values()].entries())
      participant.readUpTo = chat.lastMessageNumber - (i === 0 ? unread : 0);
  }
}

const countLines = (lines: string) => lines.trim().split('\n').length;

/** Adds messages to the circles' chats. About half of the members have read them all. */
export function addSampleCircleTalk(site: Site) {
  for (const circle of site.data.circles.values()) {
    const chat = site.data.chats.get(circle.chatId)!;
    const random = new SeededRandom(chat.id);
    const members = [...circle.members.keys()];
    const first = random.below(members.length);
    const speakers = Array.from({ length: 6 }, (_, i) => members[(first + i) % members.length]!);
    const lines = circleTalks[circle.name];
    const lastAt = Date.parse(minutesAgo(site.data, random.between(5, 3000)));
    if (lines) writeLater(chat, countLines(lines), () => writeTalk(site, chat, speakers, lines, lastAt));
    for (const participant of chat.participants.values())
      participant.readUpTo = Math.max(
        0,
        chat.lastMessageNumber - (random.chance(0.5) ? 0 : 1 + random.below(4)),
      );
  }
}
