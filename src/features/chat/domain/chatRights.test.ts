import { expect, test } from 'vitest';
import { parseCircle } from '../../circles/domain/circle';
import type { ChatMessage } from './chatMessage';
import { messageActions } from './chatRights';
import { aMessage } from '../../../../tools/testMessages';

const pdf = { id: 'f', filename: '', url: '', thumbUrl: '', size: 1, fileType: 'application/pdf' };
const photo = { ...pdf, fileType: 'image' };
const circleWith = (permissions: object) => parseCircle({ id: 'c', permissions });
const manager = { circle: circleWith({ canSendMsg: true, canManageUsers: true, canManageMessages: true }) };

test.each<[string, boolean, Partial<ChatMessage>, Parameters<typeof messageActions>[1], string]>([
  ['not sent', true, { id: '', status: 'notSent' }, { chatType: 'SINGLE' }, 'resend delete'],
  ['on its way', true, { id: '', status: 'created' }, { chatType: 'SINGLE' }, ''],
  ['one’s own', true, {}, { chatType: 'SINGLE' }, 'reply copy delete'],
  ['a file in a direct chat', false, { attachments: [pdf] }, { chatType: 'SINGLE' }, 'report'],
  ['a file in a group', false, { attachments: [pdf] }, { chatType: 'GROUP' }, 'reply copy report'],
  ['a photo', false, { attachments: [pdf, photo] }, { chatType: 'GROUP' }, 'reply copy save report'],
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
  ['where one may not write', false, {}, { chatType: 'CIRCLE', circle: circleWith({}) }, 'copy report'],
])('the menu of a message %s', (_, isMine, changes, standing, actions) => {
  expect(messageActions({ isMine, message: aMessage('a', changes) }, standing).join(' ')).toBe(actions);
});
