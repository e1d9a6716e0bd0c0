import { expect, test } from 'vitest';
import { parseCircle } from '../../circles/domain/circle';
import type { ChatMessage } from './chatMessage';
import { messageActions } from './chatRights';
import { createMessage } from '../../../../tools/testMessages';

const pdf = { id: 'f', filename: '', url: '', thumbUrl: '', size: 1, fileType: 'application/pdf' };
const photo = { ...pdf, fileType: 'image' };
const circleWith = (permissions: object) => parseCircle({ id: 'c', permissions });
const manager = { circle: circleWith({ canSendMsg: true, canManageUsers: true, canManageMessages: true }) };

test.each<[string, boolean, Partial<ChatMessage>, Parameters<typeof messageActions>[1], string]>([
  ['an unsent message', true, { id: '', status: 'notSent' }, { chatType: 'SINGLE' }, 'resend delete'],
  ['a message in flight', true, { id: '', status: 'created' }, { chatType: 'SINGLE' }, ''],
  ['the user’s own message', true, {}, { chatType: 'SINGLE' }, 'reply copy delete'],
  ['a file in a direct chat', false, { attachments: [pdf] }, { chatType: 'SINGLE' }, 'report'],
  ['a file in a group', false, { attachments: [pdf] }, { chatType: 'GROUP' }, 'reply copy report'],
  ['a photo', false, { attachments: [pdf, photo] }, { chatType: 'GROUP' }, 'reply copy save report'],
  [
    'a message in a group that the user directs',
    false,
    {},
    { chatType: 'GROUP', myRole: 'DIRECTOR' },
    'reply copy delete deleteMultiple report',
  ],
  [
    'a message in a circle that the user manages',
    false,
    { content: '' },
    { chatType: 'CIRCLE', ...manager },
    'reply ban delete deleteMultiple report',
  ],
  ['a message in a read-only chat', false, {}, { chatType: 'CIRCLE', circle: circleWith({}) }, 'copy report'],
])('message menu: %s', (_, isMine, changes, access, actions) => {
  expect(messageActions({ isMine, message: createMessage('a', changes) }, access).join(' ')).toBe(actions);
});
