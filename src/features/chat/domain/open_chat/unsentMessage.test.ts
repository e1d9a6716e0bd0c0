import { expect, test } from 'vitest';
import { parsePerson } from '../../../../core/session/person';
import type { ChatMessage } from '../chatMessage';
import { aMessage } from '../../../../../tools/testMessages';
import { findStoredCopy, makeUnsentMessage } from './unsentMessage';

const ann = parsePerson({ id: 'ann' });
const at = (second: number) => `2024-06-14T09:30:0${second}.000Z`;
const mine = (id: string, second: number, changes: Partial<ChatMessage> = {}) =>
  aMessage(id, { author: ann, content: 'ok', createdAt: at(second), ...changes });
const anchor = aMessage('before', { createdAt: at(3) });

const unsent = {
  ...makeUnsentMessage('local-1', { text: 'ok ', attachments: [], repliedTo: undefined }, ann),
  goneOut: { afterId: anchor.id, afterTime: anchor.createdAt, attachmentIds: [], otherIds: ['others'] },
};

test.each<[string, ChatMessage[], string | undefined]>([
  ['its copy', [mine('new', 4), anchor], 'new'],
  ['its copy of the same millisecond', [mine('new', 3), anchor], 'new'],
  ['other words', [mine('new', 4, { content: 'no' }), anchor], undefined],
  ['the same words of somebody else', [aMessage('new', { content: 'ok', createdAt: at(4) })], undefined],
  ['the same words of an hour ago', [anchor, mine('old', 2)], undefined],
  ['the same words of long ago, in a list begun anew', [mine('old', 2)], undefined],
  ['the copy of another send', [mine('taken', 5), anchor], undefined],
  ['the copy of another send before a new start', [mine('others', 5), anchor], undefined],
  ['the first of several', [mine('taken', 6), mine('newer', 5), mine('new', 4), anchor], 'new'],
  ['an answer to another message', [mine('new', 4, { replyContent: aMessage('q') }), anchor], undefined],
])('a send without an answer finds %s', (_, stored, copy) => {
  expect(findStoredCopy(unsent, stored, (id) => id === 'taken')?.id).toBe(copy);
});

test('what never went out has no copy', () => {
  expect(findStoredCopy({ ...unsent, goneOut: undefined }, [mine('new', 4)], () => false)).toBeUndefined();
});
