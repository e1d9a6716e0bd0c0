/*
 * Tests sending chat messages through the GraphQL API, along with the unread list and file
 * uploads. The table sends one fixed message to a back end that each case can alter first, and
 * compares the error code and the number of stored messages. The other two tests go through a
 * longer sequence, where later requests depend on earlier ones.
 */
import { expect, test } from 'vitest';
import { type Circle, type CustomRole, defaultRole } from '../../data/circles.ts';
import type { Backend } from '../../server.ts';
import { ask, codeOf } from '../../testing/ask.ts';
import { backendStarter } from '../../testing/backendStarter.ts';

const start = backendStarter();
const send = `mutation ($chatId: ID!, $content: String!) {
  sendChatMessage(chatId: $chatId, message: { content: $content, type: TEXT }) { id }
}`;

/**
 * Alters the back end before the message is sent. The result is ignored, so a case can return
 * whatever add, set or delete gives it.
 */
type Change = (backend: Backend, ids: { ann: string; ben: string }) => void;
/**
 * These lists are spread into controls.chat: one circle name finds the circle's chat, two
 * usernames the direct chat.
 */
const inCircle = ['street food'];
const direct = ['ann', 'ben'];

/** Ann directs the circle. */
test.each<[string, string[], 'ann' | 'ben', Change, string | undefined]>([
  ['allowed for a member', inCircle, 'ben', () => {}, undefined],
  [
    'refused if chatting is off',
    inCircle,
    'ben',
    ({ controls }) => controls.circle('street food').disabledOptions.add('Chatting'),
    'PermissionDenied',
  ],
  [
    'allowed for the director if chatting is off',
    inCircle,
    'ann',
    ({ controls }) => controls.circle('street food').disabledOptions.add('Chatting'),
    undefined,
  ],
  [
    'refused with a blacklisted word',
    inCircle,
    'ben',
    ({ controls }) => controls.circle('street food').blacklistedWords.add('HELLO'),
    'FailedPrecondition',
  ],
  [
    'allowed if a blacklisted word is only part of a word',
    inCircle,
    'ben',
    ({ controls }) => controls.circle('street food').blacklistedWords.add('hell'),
    undefined,
  ],
  [
    'refused with a link if links are not allowed',
    inCircle,
    'ben',
    ({ controls }, { ben }) => giveRole(controls.circle('street food'), ben, { canEmbedLinks: false }),
    'FailedPrecondition',
  ],
  [
    'refused without the right to write',
    inCircle,
    'ben',
    ({ controls }, { ben }) => giveRole(controls.circle('street food'), ben, { canSendMsg: false }),
    'PermissionDenied',
  ],
  [
    'refused if the receiver has blocked the sender',
    direct,
    'ben',
    ({ data }, { ann, ben }) => data.blocks.set(ann, ben, true),
    'FailedPrecondition',
  ],
  [
    'refused if the receiver accepts messages only from followed people',
    direct,
    'ben',
    ({ data }, { ann }) => (data.people.get(ann)!.onlyMessagesFromFollowed = true),
    'FailedPrecondition',
  ],
  [
    'refused after leaving the chat',
    direct,
    'ben',
    ({ controls }, { ben }) => controls.chat(...direct).participants.delete(ben),
    'FailedPrecondition',
  ],
])('sending a message: %s', async (_, names, username, change, code) => {
  const backend = await start();
  const { controls } = backend;
  const token = controls.signIn(username).accessToken;
  const chat = controls.chat(...names);
  // Comes after signing in and looking up the chat, so both are in place before a case removes ben
  // from the participants.
  change(backend, { ann: controls.person('ann').id, ben: controls.person('ben').id });
  const before = chat.messages.length;
  // The one text serves several cases: it has the whole word hello, which HELLO must match, the
  // letters hell inside a word, and a link. For an accepted message, codeOf has to give undefined.
  expect(
    codeOf(await ask(backend, send, { chatId: chat.id, content: 'oh, hello! https://x.test' }, token)),
  ).toBe(code);
  // A refused message must not be stored either: the count grows by 0 with a code and by 1
  // without.
  expect(chat.messages.length - before).toBe(code ? 0 : 1);
});

/**
 * The last spread wins, so { canSendMsg: false } changes that right and keeps the others of the
 * default role. The role goes to the circle and its id to the member, who must exist.
 */
function giveRole(circle: Circle, personId: string, rights: Partial<CustomRole>) {
  circle.customRoles.push({ ...defaultRole(circle), roleId: 'quiet', ...rights });
  circle.members.get(personId)!.roleIds.push('quiet');
}

/**
 * Inside the table's callback, the parameter of the same name hides this function.
 */
const change = (mutation: string) => `mutation { ${mutation} { success } }`;

test('unreadChats lists only chats with unread messages by others', async () => {
  const { controls } = await start();
  const chat = controls.chat(...direct);
  const unread = (username: string) =>
    controls.ask(username, '{ unreadChats { chatId chatType lastMessageAt } }');
  const entry = { chatId: chat.id, chatType: 'SINGLE', lastMessageAt: chat.messages.at(-1)!.createdAt };
  expect(await unread('ann')).toEqual({ unreadChats: [entry] });
  expect(await unread('ben')).toEqual({ unreadChats: [] });
  await controls.ask('ann', change(`markMessageAsRead(messageId: "${chat.messages.at(-1)!.id}")`));
  // Marking an older message after the newest must not move the read position back, or the chat
  // would be listed again.
  await controls.ask('ann', change(`markMessageAsRead(messageId: "${chat.messages[0]!.id}")`));
  expect(await unread('ann')).toEqual({ unreadChats: [] });
});

test('a message can have files of supported types that its sender has uploaded', async () => {
  const backend = await start();
  const { controls } = backend;
  const upload = async (username: string, file: File) => {
    const form = new FormData();
    const query =
      'mutation ($file: AttachmentInput!) { uploadAttachment(file: $file) { id filename fileType size } }';
    // Follows the GraphQL multipart form: the file's place in the variables is null, and map says
    // that part 0 belongs there.
    form.append('operations', JSON.stringify({ query, variables: { file: { payload: null } } }));
    form.append('map', '{"0":["variables.file.payload"]}');
    form.append('0', file);
    return ask(backend, form, {}, controls.signIn(username).accessToken);
  };
  const pdf = await upload('ben', new File(['%PDF-1.4'], 'menu.pdf', { type: 'application/pdf' }));
  const uploaded = pdf.data!.uploadAttachment as { id: string };
  expect(uploaded).toMatchObject({ filename: 'menu.pdf', fileType: 'application/pdf', size: 8 });
  const page = new File(['<script>'], 'x.html', { type: 'text/html' });
  expect(codeOf(await upload('ben', page))).toBe('InvalidArgument');

  const sendFile = `mutation ($chatId: ID!, $ids: [ID!]) {
    sendChatMessage(chatId: $chatId, message: { content: "", type: TEXT, attachmentIds: $ids }) { attachments { url } }
  }`;
  const variables = { chatId: controls.chat(...direct).id, ids: [uploaded.id] };
  // Ben uploaded the file, so Ann can't attach it. The next request has neither text nor file and
  // is refused as empty.
  await expect(controls.ask('ann', sendFile, variables)).rejects.toThrow('NotFound');
  await expect(controls.ask('ben', sendFile, { ...variables, ids: [] })).rejects.toThrow('InvalidArgument');
  const { sendChatMessage } = await controls.ask<{ sendChatMessage: { attachments: { url: string }[] } }>(
    'ben',
    sendFile,
    variables,
  );
  const { url } = sendChatMessage.attachments[0]!;
  expect(await (await fetch(url)).text()).toBe('%PDF-1.4');
  // The thumbnail's address differs from the file's in its ending. Any image type will do.
  const small = await fetch(url.replace('.pdf', '_thumb.jpg'));
  expect(small.headers.get('content-type')).toMatch('image');
});
