import { expect, test } from 'vitest';
import { parsePerson } from '../../../../core/session/person';
import type { ChatMessage } from '../chatMessage';
import { createMessage } from '../../../../../tools/testMessages';
import { findStoredCopy, makeUnsentMessage } from './unsentMessage';

const ann = parsePerson({ id: 'ann' });
const at = (second: number) => `2024-06-14T09:30:0${second}.000Z`;
const mine = (id: string, second: number, changes: Partial<ChatMessage> = {}) =>
  createMessage(id, { author: ann, content: 'ok', createdAt: at(second), ...changes });
const anchor = createMessage('before', { createdAt: at(3) });

const unsent = {
  ...makeUnsentMessage('local-1', { text: 'ok ', attachments: [], repliedTo: undefined }, ann),
  sendAttempt: { afterId: anchor.id, afterTime: anchor.createdAt, attachmentIds: [], otherIds: ['others'] },
};

test.each<[string, ChatMessage[], string | undefined]>([
  ['finds its copy', [mine('new', 4), anchor], 'new'],
  ['finds its copy from the same millisecond', [mine('new', 3), anchor], 'new'],
  ['ignores another text', [mine('new', 4, { content: 'no' }), anchor], undefined],
  ['ignores another author', [createMessage('new', { content: 'ok', createdAt: at(4) })], undefined],
  ['ignores an earlier message with the same text', [anchor, mine('old', 2)], undefined],
  ['ignores an earlier message if the one before the send isn’t loaded', [mine('old', 2)], undefined],
  ['ignores the copy of another send', [mine('taken', 5), anchor], undefined],
  ['ignores the copy of another send before a restart', [mine('others', 5), anchor], undefined],
  ['finds the oldest of several', [mine('taken', 6), mine('newer', 5), mine('new', 4), anchor], 'new'],
  ['ignores a reply to a message', [mine('new', 4, { replyContent: createMessage('q') }), anchor], undefined],
])('a send without a response %s', (_, stored, copy) => {
  expect(findStoredCopy(unsent, stored, (id) => id === 'taken')?.id).toBe(copy);
});

test('a message that was never sent has no copy', () => {
  expect(
    findStoredCopy({ ...unsent, sendAttempt: undefined }, [mine('new', 4)], () => false),
  ).toBeUndefined();
});
