import { expect, test } from 'vitest';
import { parsePerson } from '../../../../core/session/person';
import type { ChatMessage } from '../chatMessage';
import { buildMessageRows } from './messageRows';
import { createMessage } from '../../../../../tools/testMessages';

test('returns rows in screen order, marks the last one of each author’s run, and reuses unchanged rows', () => {
  const by = (id: string) => ({ author: parsePerson({ id }) });
  const messages = [
    createMessage('d', by('ann')),
    createMessage('c', by('ben')),
    createMessage('b', by('ben')),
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
  const next = buildMessageRows([createMessage('e', by('ann')), ...messages], options);
  expect(next.slice(0, 3).every((row, i) => row === rows[i])).toBe(true);
  expect(next[3]).toMatchObject({ key: 'd', isFirst: false });
});
