/*
 * Registers a group chat of five friends, then passes writeLater a callback that produces the
 * 5,000 lines. The callback first chooses the scenes for the whole period and then goes through
 * them from oldest to newest, giving each a shuffled cast, its own words and a time. These choices
 * come from one generator with a fixed seed, so an extra draw shifts the later ones.
 */
import { addChat, type Chat } from '../../../data/chats.ts';
import { daysAgo, minutesAgo } from '../../../sample/ago.ts';
import { personId } from '../../../sample/people.ts';
import { sampleId } from '../../../sample/sampleId.ts';
import { writeLater } from '../../../sample/talks/writeLater.ts';
import { writeTalk } from '../../../sample/talks/writeTalk.ts';
import { SeededRandom } from '../../../SeededRandom.ts';
import type { Site } from '../../../services.ts';
import { kitchenScenes, kitchenWords } from './kitchenTalk.ts';

const friends = ['ann', 'ben', 'cleo', 'kofi', 'hana'];
const length = 5000;
const twoYears = 730 * 24 * 60 * 60_000;

/** A group chat of 5,000 messages over two years. Everybody has read all of it. */
export function addLongTalk(site: Site) {
  const people = friends.map(personId);
  const chat = addChat(site.data, {
    id: sampleId('chat', 'kitchen table'),
    type: 'GROUP',
    name: 'kitchen table',
    people,
    joinedAt: daysAgo(site.data, 800),
  });
  // The constant serves as the number of the last message, as nothing has been written at this
  // point.
  for (const participant of chat.participants.values()) participant.readUpTo = length;
  const lastAt = Date.parse(minutesAgo(site.data, 130));
  writeLater(chat, length, () => writeScenes(site, chat, lastAt));
}

function writeScenes(site: Site, chat: Chat, lastAt: number) {
  const random = new SeededRandom('kitchen table');
  const scenes = chooseScenes(random);
  for (const [i, scene] of scenes.entries()) {
    const left = [...friends];
    // Each draw removes a name from left, so cast is a permutation of the five friends, and below
    // gets 5, 4, 3, 2 and then 1.
    const cast = friends.map(() => left.splice(random.below(left.length), 1)[0]!);
    const people = cast.map(personId);
    const age = (1 - (i + 1) / scenes.length) * twoYears * random.between(0.9999, 1);
    writeTalk(site, chat, people, fillIn(scene, cast, random), lastAt - age);
  }
}

/** Uses each scene once, then all again in another order. The oldest one is cut to reach the exact number of lines. */
function chooseScenes(random: SeededRandom): string[] {
  const all = kitchenScenes.trim().split('\n\n');
  const chosen: string[] = [];
  let deck: string[] = [];
  let missing = length;
  while (missing > 0) {
    if (deck.length === 0) deck = [...all];
    const [scene = ''] = deck.splice(random.below(deck.length), 1);
    const lines = scene.split('\n').slice(0, missing);
    missing -= lines.length;
    // The first scene picked ends up last, and the one that was cut comes first, as the oldest.
    chosen.unshift(lines.join('\n'));
  }
  return chosen;
}

function fillIn(scene: string, cast: string[], random: SeededRandom): string {
  const words = Object.entries(kitchenWords).map(([kind, all]) => [kind, random.pick(all)] as const);
  return words
    .reduce((text, [kind, word]) => text.replaceAll(`{${kind}}`, word), scene)
    .replace(/@(\d)/g, (_, index: string) => `@${cast[Number(index)]}`);
}
