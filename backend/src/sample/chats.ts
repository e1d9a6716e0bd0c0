/*
 * Creates or looks up chats and hands their lines to `addMessagesLater`, so that the messages are
 * only built when `messages` is first read. That call sets `lastMessageNumber` to the number of
 * lines at once, and `readUpTo` is derived from it straight afterwards. Circles need their members
 * before `addCircleChatMessages` runs, because the authors are taken from them.
 */
import { addChat } from '../data/chats.ts';
import { requireFound } from '../refusal.ts';
import { SeededRandom } from '../SeededRandom.ts';
import type { Site } from '../services.ts';
import { minutesAgo } from './ago.ts';
import { personId } from './people.ts';
import { sampleId } from './sampleId.ts';
import { circleChatLines } from './chats/circleChats.ts';
import { directChats } from './chats/directChats.ts';
import { groupChats } from './chats/groupChats.ts';
import { addMessagesLater } from './chats/addMessagesLater.ts';
import { addSampleMessages, type SampleChat } from './chats/addSampleMessages.ts';

/** Finds one of the town's chats by all of its participants, in the order of `SampleChat.usernames`. */
export function findSampleChat(...usernames: string[]): SampleChat {
  const names = usernames.join();
  const sampleChat = [...directChats, ...groupChats].find((each) => each.usernames.join() === names);
  return requireFound(sampleChat, `sample chat of ${names}`);
}

export function addSampleChats(site: Site, sampleChats: SampleChat[]) {
  for (const { usernames, name, lines, lastMinutesAgo, unread } of sampleChats) {
    const people = usernames.map(personId);
    const chat = addChat(site.data, {
      id: sampleId('chat', usernames.join(' ')),
      type: people.length === 2 ? 'SINGLE' : 'GROUP',
      name,
      people,
      joinedAt: minutesAgo(site.data, lastMinutesAgo + 60 * 24 * 20),
    });
    // Computed now and not in the callback, so that the messages' times don't depend on when
    // somebody first reads them.
    const lastMessageTime = Date.parse(minutesAgo(site.data, lastMinutesAgo));
    addMessagesLater(chat, countLines(lines), () =>
      addSampleMessages(site, chat, people, lines, lastMessageTime),
    );
    // With 3 lines and `unread` 3, as for Ben and Amara, the first participant gets 3 - 3 = 0 and
    // the other one 3.
    for (const [i, participant] of [...chat.participants.values()].entries())
      participant.readUpTo = chat.lastMessageNumber - (i === 0 ? unread : 0);
  }
}

/**
 * Has to split lines as `addSampleMessages` does, because this count stands for the messages until
 * they exist.
 */
const countLines = (lines: string) => lines.trim().split('\n').length;

/** Adds messages to the circles' chats. About half of the members have read them all. */
export function addCircleChatMessages(site: Site) {
  for (const circle of site.data.circles.values()) {
    const chat = site.data.chats.get(circle.chatId)!;
    const random = new SeededRandom(chat.id);
    const members = [...circle.members.keys()];
    const firstAuthor = random.below(members.length);
    // The lines use indexes up to 5, so smaller circles wrap around: four members starting at 3
    // give 3, 0, 1, 2, 3, 0.
    const authors = Array.from({ length: 6 }, (_, i) => members[(firstAuthor + i) % members.length]!);
    const lines = circleChatLines[circle.name];
    const lastMessageTime = Date.parse(minutesAgo(site.data, random.between(5, 3000)));
    if (lines)
      addMessagesLater(chat, countLines(lines), () =>
        addSampleMessages(site, chat, authors, lines, lastMessageTime),
      );
    // The lower bound matters in short chats: 3 messages minus 4 would be -1.
    for (const participant of chat.participants.values())
      participant.readUpTo = Math.max(
        0,
        chat.lastMessageNumber - (random.chance(0.5) ? 0 : 1 + random.below(4)),
      );
  }
}
