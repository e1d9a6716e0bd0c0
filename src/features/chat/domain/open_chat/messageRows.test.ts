import { expect, test } from 'vitest';
import { parsePerson } from '../../../../core/session/person';
import type { ChatMessage } from '../chatMessage';
import { buildMessageRows } from './messageRows';
import { createMessage } from '../../../../../tools/testMessages';

test('returns rows in screen order, marks the last one of each author’s run, and reuses unchanged rows', () => {
  const writtenBy = (id: string) => ({ author: parsePerson({ id }) });
  const messages = [
    createMessage('d', writtenBy('ann')),
    createMessage('c', writtenBy('ben')),
    createMessage('b', writtenBy('ben')),
    createMessage('a'),
  ];
  const options = { keyOf: ({ id }: ChatMessage) => id, myId: 'ann', inGroupConversation: true };
  const rows = buildMessageRows(messages, options);
  expect(rows.map(({ key, isFirst, isMine }) => [key, isFirst, isMine])).toEqual([
    ['a', false, false],
    ['b', false, false],
    ['c', true, false],
    ['d', true, true],
  ]);
  const nextRows = buildMessageRows([createMessage('e', writtenBy('ann')), ...messages], options);
  expect(nextRows.slice(0, 3).every((row, i) => row === rows[i])).toBe(true);
  expect(nextRows[3]).toMatchObject({ key: 'd', isFirst: false });
});
