import { expect, test } from 'vitest';
import { parseCircle } from '../../circles/domain/circle';
import { canSendMessages, messageActions } from './chatRights';
import type { ChatMessage } from './chatMessage';
import { chooseMention, findMentionQuery } from './mentions';
import { buildMessageRows } from './messageRows';
import { withMyReaction } from './messageReactions';
import { aMessage } from './testMessages';
import { parsePublicUser } from '../../../core/session/publicUser';

test.each([
  ['hi @an', 6, 'an', 'hi @ann '],
  ['hi @an there', 6, 'an', 'hi @ann there'],
  ['@a @bob', 2, 'a', '@ann @bob'],
  ['to ann@', 7, undefined, ''],
  ['hi @', 4, undefined, ''],
  ['hi @an ', 7, undefined, ''],
])('a mention in "%s" at %i asks for %s and becomes "%s"', (text, cursor, query, chosen) => {
  const found = findMentionQuery(text, cursor);
  expect(found?.query).toBe(query);
  if (found) expect(chooseMention(text, found, 'ann').text).toBe(chosen);
});

const circleWith = (rights: object, role = 'MEMBER', customRole?: object) =>
  parseCircle({ id: 'c', role, permissions: rights, roles: { roles: customRole ? [customRole] : [] } });

test.each([
  ['a member', circleWith({ canSendMsg: true }), true],
  ['a member where it is switched off', circleWith({}), false],
  ['a member whose own role forbids it', circleWith({ canSendMsg: true }, 'MEMBER', {}), false],
  ['a director with such a role', circleWith({ canSendMsg: true }, 'DIRECTOR', {}), true],
])('%s may write: %s', (_, circle, allowed) => expect(canSendMessages(circle)).toBe(allowed));

const pdf = { id: 'f', filename: '', url: '', thumbUrl: '', size: 1, fileType: 'application/pdf' };
const manager = { circle: circleWith({ canManageUsers: true, canManageMessages: true }) };

test.each<[string, boolean, Partial<ChatMessage>, Parameters<typeof messageActions>[1], string]>([
  ['not sent', true, { id: '', status: 'notSent' }, { chatType: 'SINGLE' }, 'resend delete'],
  ['on its way', true, { id: '', status: 'created' }, { chatType: 'SINGLE' }, ''],
  ['one’s own', true, {}, { chatType: 'SINGLE' }, 'reply copy delete'],
  ['a file in a direct chat', false, { attachments: [pdf] }, { chatType: 'SINGLE' }, 'report'],
  ['a file in a group', false, { attachments: [pdf] }, { chatType: 'GROUP' }, 'reply copy save report'],
  [
    'in one’s own group',
    false,
    {},
    { chatType: 'GROUP', myRole: 'DIRECTOR' },
    'reply copy delete deleteMultiple report',
  ],
  [
    'in a circle that one manages',
    false,
    { content: '' },
    { chatType: 'CIRCLE', ...manager },
    'reply ban delete deleteMultiple report',
  ],
])('the menu of a message %s', (_, isMine, changes, standing, actions) => {
  expect(messageActions({ isMine, message: aMessage('a', changes) }, standing).join(' ')).toBe(actions);
});

test('rows stand as on the screen; the lowest of a run carries the avatar, and what stays is the same row', () => {
  const by = (id: string) => ({ author: parsePublicUser({ id }) });
  const messages = [
    aMessage('d', by('ann')),
    aMessage('c', by('ben')),
    aMessage('b', by('ben')),
    aMessage('a'),
  ];
  const told = { keyOf: ({ id }: ChatMessage) => id, myId: 'ann', inGroupConversation: true };
  const rows = buildMessageRows(messages, told);
  expect(rows.map(({ key, isFirst, isMine }) => [key, isFirst, isMine])).toEqual([
    ['a', false, false],
    ['b', false, false],
    ['c', true, false],
    ['d', true, true],
  ]);
  const next = buildMessageRows([aMessage('e', by('ann')), ...messages], told);
  expect(next.slice(0, 3).every((row, i) => row === rows[i])).toBe(true);
  expect(next[3]).toMatchObject({ key: 'd', isFirst: false });
});

test('one’s own reaction counts once', () => {
  const liked = withMyReaction(
    aMessage('a', { reactions: [{ reaction: '👍', hasReacted: false, count: 2 }] }),
    '👍',
  );
  expect(liked.reactions).toEqual([{ reaction: '👍', hasReacted: true, count: 3 }]);
  expect(withMyReaction(liked, '👍').reactions).toEqual(liked.reactions);
  expect(withMyReaction(liked, '🔥').reactions).toEqual([
    { reaction: '👍', hasReacted: false, count: 2 },
    { reaction: '🔥', hasReacted: true, count: 1 },
  ]);
});
