/*
 * Checks who may write in a circle's or a direct chat, and which chats count as unread. The
 * table-driven test starts the two-member scenario, lets the case change the data directly, sends
 * one message and compares both the refusal code and the number of stored messages. The second
 * test follows one direct chat from Ann's side and from Ben's.
 */
import { expect, test } from 'vitest';
import type { Backend } from '../server.ts';
import { ask, codeOf } from '../testing/ask.ts';
import { backendStarter } from '../testing/backendStarter.ts';

const start = backendStarter();
const send = `mutation ($chatId: ID!, $content: String!) {
  sendChatMessage(chatId: $chatId, message: { content: $content, type: TEXT }) { id }
}`;

/**
 * Runs after the back end has started and before the message is sent. An expected code of
 * undefined means that the message goes through.
 */
type Change = (backend: Backend, ids: { ann: string; ben: string }) => void;
const inCircle = 'CIRCLE';
const direct = 'SINGLE';

/** Ann directs the circle. */
test.each<[string, string, 'ann' | 'ben', Change, string | undefined]>([
  ['allowed', inCircle, 'ben', () => {}, undefined],
  [
    'chatting is off',
    inCircle,
    'ben',
    ({ data }) => circleOf(data).switchedOff.add('Chatting'),
    'PermissionDenied',
  ],
  [
    'chatting is off for others',
    inCircle,
    'ann',
    ({ data }) => circleOf(data).switchedOff.add('Chatting'),
    undefined,
  ],
  [
    'a blacklisted word',
    inCircle,
    'ben',
    ({ data }) => circleOf(data).blacklistedWords.add('HELLO'),
    'FailedPrecondition',
  ],
  ['part of a word', inCircle, 'ben', ({ data }) => circleOf(data).blacklistedWords.add('hell'), undefined],
  [
    'blocked',
    direct,
    'ben',
    ({ data }, { ann, ben }) => data.blocks.set(ann, ben, true),
    'FailedPrecondition',
  ],
  [
    'only from followed people',
    direct,
    'ben',
    ({ data }, { ann }) => (data.people.get(ann)!.onlyMessagesFromFollowed = true),
    'FailedPrecondition',
  ],
  [
    'left the chat',
    direct,
    'ben',
    ({ data }, { ben }) => chatOf(data, direct).participants.delete(ben),
    'FailedPrecondition',
  ],
])('writing a message: %s', async (_, type, username, change, code) => {
  const backend = await start({ scenario: 'two-members' });
  const { controls, data } = backend;
  change(backend, { ann: controls.person('ann').id, ben: controls.person('ben').id });
  const token = controls.signIn(username).accessToken;
  const chat = chatOf(data, type);
  const before = chat.messages.length;
  // The text splits into the words "oh" and "hello", so the entry "HELLO" matches regardless of
  // case, while "hell" doesn't.
  expect(codeOf(await ask(backend, send, { chatId: chat.id, content: 'oh, hello!' }, token))).toBe(code);
  // A refused message must not be stored either, so the code alone wouldn't be enough.
  expect(chat.messages.length - before).toBe(code ? 0 : 1);
});

const chatOf = (data: Backend['data'], type: string) =>
  data.chats.values().find((chat) => chat.type === type)!;
const circleOf = (data: Backend['data']) => data.circles.values().next().value!;

test('unread chats: those with messages of others since one last read or wrote', async () => {
  const { controls, data } = await start({ scenario: 'two-members' });
  const chat = chatOf(data, direct);
  const unread = async (username: string) =>
    (
      await controls.ask<{ unreadChats: unknown[] }>(
        username,
        '{ unreadChats { chatId chatType lastMessageAt } }',
      )
    ).unreadChats;
  // Built before Ann answers, while the last message is still the one that she hasn't read.
  const entry = { chatId: chat.id, chatType: 'SINGLE', lastMessageAt: chat.messages.at(-1)!.createdAt };
  expect([await unread('ann'), await unread('ben')]).toEqual([[entry], []]);
  // Writing marks the chat as read for Ann and makes it unread for Ben.
  await controls.ask('ann', send, { chatId: chat.id, content: 'hi' });
  expect([await unread('ann'), await unread('ben')]).toMatchObject([[], [{ chatId: chat.id }]]);
});
