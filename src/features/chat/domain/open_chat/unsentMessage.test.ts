import { expect, test } from 'vitest';
import { parsePerson } from '../../../../core/session/person';
import type { ChatMessage } from '../chatMessage';
import { createMessage } from '../../../../../tools/testMessages';
import { findStoredCopy, makeUnsentMessage } from './unsentMessage';

const ann = parsePerson({ id: 'ann' });
const timeAt = (second: number) => `2024-06-14T09:30:0${second}.000Z`;
const ownMessage = (id: string, second: number, changes: Partial<ChatMessage> = {}) =>
  createMessage(id, { author: ann, content: 'ok', createdAt: timeAt(second), ...changes });
const previousMessage = createMessage('before', { createdAt: timeAt(3) });

const unsent = {
  ...makeUnsentMessage('local-1', { text: 'ok ', attachments: [], repliedTo: undefined }, ann),
  sendAttempt: {
    afterId: previousMessage.id,
    afterTime: previousMessage.createdAt,
    attachmentIds: [],
    otherIds: ['others'],
  },
};

test.each<[string, ChatMessage[], string | undefined]>([
  ['finds the copy', [ownMessage('new', 4), previousMessage], 'new'],
  ['finds a copy from the same millisecond', [ownMessage('new', 3), previousMessage], 'new'],
  ['ignores another text', [ownMessage('new', 4, { content: 'no' }), previousMessage], undefined],
  ['ignores another author', [createMessage('new', { content: 'ok', createdAt: timeAt(4) })], undefined],
  ['ignores an earlier message with the same text', [previousMessage, ownMessage('old', 2)], undefined],
  ['ignores an earlier message if the one before the send isn’t loaded', [ownMessage('old', 2)], undefined],
  ['ignores the copy of another send', [ownMessage('taken', 5), previousMessage], undefined],
  [
    'ignores the copy of another send before a restart',
    [ownMessage('others', 5), previousMessage],
    undefined,
  ],
  [
    'finds the oldest of several',
    [ownMessage('taken', 6), ownMessage('newer', 5), ownMessage('new', 4), previousMessage],
    'new',
  ],
  [
    'ignores a reply to a message',
    [ownMessage('new', 4, { replyContent: createMessage('q') }), previousMessage],
    undefined,
  ],
])('findStoredCopy %s', (_, storedMessages, copyId) => {
  expect(findStoredCopy(unsent, storedMessages, (id) => id === 'taken')?.id).toBe(copyId);
});

test('a message that was never sent has no copy', () => {
  expect(
    findStoredCopy({ ...unsent, sendAttempt: undefined }, [ownMessage('new', 4)], () => false),
  ).toBeUndefined();
});
