/*
 * Creates a group chat of five friends at once and leaves the writing of its messages to a
 * callback. When that callback runs, it picks enough scenes to make 5,000 lines, deals the friends
 * out to the parts of each scene, fills in the placeholders and spreads the scenes over 730 days.
 * One random generator is handed through these steps, so the order of the draws is part of the
 * result.
 */
import { addChat, type Chat } from '../../../data/chats.ts';
import { daysAgo, minutesAgo } from '../../../sample/ago.ts';
import { personId } from '../../../sample/people.ts';
import { sampleId } from '../../../sample/sampleId.ts';
import { addMessagesLater } from '../../../sample/chats/addMessagesLater.ts';
import { addSampleMessages } from '../../../sample/chats/addSampleMessages.ts';
import { SeededRandom } from '../../../SeededRandom.ts';
import type { Site } from '../../../services.ts';
import { kitchenScenes, kitchenWords } from './kitchenScenes.ts';

const friends = ['ann', 'ben', 'cleo', 'kofi', 'hana'];
const messageCount = 5000;
const twoYears = 730 * 24 * 60 * 60_000;

/** A group chat of 5,000 messages over two years. Everybody has read all of it. */
export function addLongChat(site: Site) {
  const people = friends.map(personId);
  const chat = addChat(site.data, {
    id: sampleId('chat', 'kitchen table'),
    type: 'GROUP',
    name: 'kitchen table',
    people,
    joinedAt: daysAgo(site.data, 800),
  });
  // The messages don't exist yet, so the read position comes from the constant. It fits only while
  // chooseScenes yields exactly messageCount lines.
  for (const participant of chat.participants.values()) participant.readUpTo = messageCount;
  const lastMessageTime = Date.parse(minutesAgo(site.data, 130));
  addMessagesLater(chat, messageCount, () => writeScenes(site, chat, lastMessageTime));
}

function writeScenes(site: Site, chat: Chat, lastMessageTime: number) {
  const random = new SeededRandom('kitchen table');
  const scenes = chooseScenes(random);
  for (const [i, scene] of scenes.entries()) {
    const remainingFriends = [...friends];
    const cast = friends.map(() => remainingFriends.splice(random.below(remainingFriends.length), 1)[0]!);
    const people = cast.map(personId);
    // The newest scene has age 0. With 4 scenes, the oldest would get 0.75 of two years, about 547
    // days, less at most 0.01 % for the random factor.
    const age = (1 - (i + 1) / scenes.length) * twoYears * random.between(0.9999, 1);
    addSampleMessages(site, chat, people, replacePlaceholders(scene, cast, random), lastMessageTime - age);
  }
}

/** Repeats a scene only after using all others. Shortens the oldest scene to reach the exact number of messages. */
function chooseScenes(random: SeededRandom): string[] {
  const allScenes = kitchenScenes.trim().split('\n\n');
  const chosenScenes: string[] = [];
  let unusedScenes: string[] = [];
  let missingLines = messageCount;
  while (missingLines > 0) {
    if (unusedScenes.length === 0) unusedScenes = [...allScenes];
    const [scene = ''] = unusedScenes.splice(random.below(unusedScenes.length), 1);
    // With 3 lines missing and a scene of 8, the first 3 are kept. Even an empty string splits
    // into one line, so missingLines falls in each round and ends at exactly 0.
    const lines = scene.split('\n').slice(0, missingLines);
    missingLines -= lines.length;
    chosenScenes.unshift(lines.join('\n'));
  }
  return chosenScenes;
}

function replacePlaceholders(scene: string, cast: string[], random: SeededRandom): string {
  // One word per kind is drawn for the whole scene, so a placeholder that occurs twice gets the
  // same word both times.
  const words = Object.entries(kitchenWords).map(([kind, all]) => [kind, random.pick(all)] as const);
  return words
    .reduce((text, [kind, word]) => text.replaceAll(`{${kind}}`, word), scene)
    .replace(/@(\d)/g, (_, index: string) => `@${cast[Number(index)]}`);
}
