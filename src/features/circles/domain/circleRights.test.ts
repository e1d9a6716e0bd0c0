import { expect, test } from 'vitest';
import { parseCircle } from './circle';
import { mayChat, mayComment, mayPost } from './circleRights';

const switchedOff = (...names: string[]) => names.map((name) => ({ name, value: false }));

test.each([
  ['a member', {}, true],
  ['a member, with both switched off,', { options: switchedOff('Comments', 'PollPosts') }, false],
  [
    'a director, with both switched off,',
    { options: switchedOff('Comments', 'PollPosts'), role: 'DIRECTOR' },
    true,
  ],
  ['a member, with other options switched off,', { options: switchedOff('Chatting', 'LinkPosts') }, true],
])('%s may comment and post a poll: %s', (_, circle, isAllowed) => {
  const parsed = parseCircle({ id: 'c', role: 'MEMBER', ...circle });
  expect([mayComment(parsed), mayPost(parsed, 'POLL')]).toEqual([isAllowed, isAllowed]);
});

test('without the right to post, a member may not post text', () =>
  expect(mayPost(parseCircle({ id: 'c', permissions: { canPost: false } }), 'TEXT')).toBe(false));

const circleWith = (rights: object, role = 'MEMBER', customRole?: object) =>
  parseCircle({ id: 'c', role, permissions: rights, roles: { roles: customRole ? [customRole] : [] } });

test.each([
  ['a member', circleWith({ canSendMsg: true }), true],
  ['a member without the right', circleWith({}), false],
  ['a member whose custom role forbids it', circleWith({ canSendMsg: true }, 'MEMBER', {}), false],
  ['a director whose custom role forbids it', circleWith({ canSendMsg: true }, 'DIRECTOR', {}), true],
])('%s may write in the chat: %s', (_, circle, isAllowed) => expect(mayChat(circle)).toBe(isAllowed));
