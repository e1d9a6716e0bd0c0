/*
 * Creates one sample group chat of 30 people, gives it a four-line conversation and marks it as
 * read. The list of people is built first, since both the chat and its messages use it. Roles are
 * set once addChat has returned the participants.
 */
import { addChat } from '../../../data/chats.ts';
import { minutesAgo } from '../../../sample/ago.ts';
import { townPeople, personId } from '../../../sample/people.ts';
import { sampleId } from '../../../sample/sampleId.ts';
import { addSampleMessages } from '../../../sample/chats/addSampleMessages.ts';
import type { Site } from '../../../services.ts';

const memberCount = 30;
const annsIndex = 20;

const lines = `
  0 who brings tables?
  1 four from the workshop, if somebody has a van
  2 I have a van
  0 then we have a street party`;

/** A group of 30 that Ann directs, though most of the others have been in it for longer. */
export function addLargeGroup(site: Site) {
  const [ann, ...others] = townPeople.slice(0, memberCount).map(personId);
  // With 30 ids, the first is taken out and put back at index 20, so 20 people stand before ann
  // and 9 after.
  const people = others.toSpliced(annsIndex, 0, ann!);
  const chat = addChat(site.data, {
    id: sampleId('chat', 'street party'),
    type: 'GROUP',
    name: 'street party',
    people,
    joinedAt: minutesAgo(site.data, 60 * 24 * 90),
  });
  for (const [id, participant] of chat.participants) participant.role = id === ann ? 'DIRECTOR' : 'MEMBER';
  addSampleMessages(site, chat, people, lines, Date.parse(minutesAgo(site.data, 60 * 24 * 60)));
  // Must follow addSampleMessages, since lastMessageNumber is read here.
  for (const participant of chat.participants.values()) participant.readUpTo = chat.lastMessageNumber;
}
