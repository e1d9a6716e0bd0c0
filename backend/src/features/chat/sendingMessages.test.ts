/*
 * Checks over GraphQL who may send what to a chat, when a chat counts as unread and which files a
 * message can carry. A table of cases shares one test body: sign in, alter the data, send, then
 * compare code and message count. The later tests keep state between their requests, so the order
 * of those requests matters. Set-up and some checks reach directly into the data, while the
 * actions under test go through the API.
 */
import { expect, test } from 'vitest';
import { type Circle, type CustomRole, defaultRole } from '../../data/circles.ts';
import type { Backend } from '../../server.ts';
import { sendRequest, errorCodeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';

const start = backendStarter();
const sendMessage = `mutation ($chatId: ID!, $content: String!) {
  sendChatMessage(chatId: $chatId, message: { content: $content, type: TEXT }) { id }
}`;

/**
 * A case changes data in place through either controls or data. The ids are passed in because
 * blocks, people and participants are looked up by id, not by username.
 */
type Change = (backend: Backend, ids: { ann: string; ben: string }) => void;
const circleChat = ['street food'];
const directChat = ['ann', 'ben'];

/** Ann directs the circle. */
test.each<[string, string[], 'ann' | 'ben', Change, string | undefined]>([
  ['allowed for a member', circleChat, 'ben', () => {}, undefined],
  [
    'refused if chatting is off',
    circleChat,
    'ben',
    ({ controls }) => controls.circle('street food').disabledOptions.add('Chatting'),
    'PermissionDenied',
  ],
  [
    'allowed for the director if chatting is off',
    circleChat,
    'ann',
    ({ controls }) => controls.circle('street food').disabledOptions.add('Chatting'),
    undefined,
  ],
  [
    'refused with a blacklisted word',
    circleChat,
    'ben',
    ({ controls }) => controls.circle('street food').blacklistedWords.add('HELLO'),
    'FailedPrecondition',
  ],
  [
    'allowed if a blacklisted word is only part of a word',
    circleChat,
    'ben',
    ({ controls }) => controls.circle('street food').blacklistedWords.add('hell'),
    undefined,
  ],
  [
    'refused with a link if links are not allowed',
    circleChat,
    'ben',
    ({ controls }, { ben }) => giveRole(controls.circle('street food'), ben, { canEmbedLinks: false }),
    'FailedPrecondition',
  ],
  [
    'refused without the right to write',
    circleChat,
    'ben',
    ({ controls }, { ben }) => giveRole(controls.circle('street food'), ben, { canSendMsg: false }),
    'PermissionDenied',
  ],
  [
    'refused if the receiver has blocked the sender',
    directChat,
    'ben',
    ({ data }, { ann, ben }) => data.blocks.set(ann, ben, true),
    'FailedPrecondition',
  ],
  [
    'refused if the receiver accepts messages only from followed people',
    directChat,
    'ben',
    ({ data }, { ann }) => (data.people.get(ann)!.onlyMessagesFromFollowed = true),
    'FailedPrecondition',
  ],
  [
    'refused after leaving the chat',
    directChat,
    'ben',
    ({ controls }, { ben }) => controls.chat(...directChat).participants.delete(ben),
    'FailedPrecondition',
  ],
])('sending a message: %s', async (_, names, username, change, code) => {
  // An undefined code in the table stands for a message that is accepted.
  const backend = await start();
  const { controls } = backend;
  const token = controls.signIn(username).accessToken;
  const chat = controls.chat(...names);
  // Runs before the count is taken and the request is sent, so the request meets the altered data.
  change(backend, { ann: controls.person('ann').id, ben: controls.person('ben').id });
  const messageCountBefore = chat.messages.length;
  expect(
    errorCodeOf(
      await sendRequest(
        backend,
        sendMessage,
        { chatId: chat.id, content: 'oh, hello! https://x.test' },
        token,
      ),
    ),
  ).toBe(code);
  // Looks at the stored messages too, since an error code alone would not show that nothing was
  // saved.
  expect(chat.messages.length - messageCountBefore).toBe(code ? 0 : 1);
});

/**
 * defaultRole supplies the fields that rights leaves out; rights comes last and overrides them.
 * The member needs the role's id in roleIds, since adding the role to the circle doesn't assign
 * it.
 */
function giveRole(circle: Circle, personId: string, rights: Partial<CustomRole>) {
  circle.customRoles.push({ ...defaultRole(circle), roleId: 'quiet', ...rights });
  circle.members.get(personId)!.roleIds.push('quiet');
}

/**
 * Suits mutations whose result has a success field, as the selection is fixed.
 */
const createMutation = (mutation: string) => `mutation { ${mutation} { success } }`;

test('unreadChats lists only chats with unread messages by others', async () => {
  const { controls } = await start();
  const chat = controls.chat(...directChat);
  const listUnreadChats = (username: string) =>
    controls.runAs(username, '{ unreadChats { chatId chatType lastMessageAt } }');
  // Built from the last message in the data, so the expected time follows the sample chat.
  const entry = { chatId: chat.id, chatType: 'SINGLE', lastMessageAt: chat.messages.at(-1)!.createdAt };
  expect(await listUnreadChats('ann')).toEqual({ unreadChats: [entry] });
  expect(await listUnreadChats('ben')).toEqual({ unreadChats: [] });
  await controls.runAs('ann', createMutation(`markMessageAsRead(messageId: "${chat.messages.at(-1)!.id}")`));
  // This call names the oldest message. If it set the read position back, Ann's list would have
  // the chat again.
  await controls.runAs('ann', createMutation(`markMessageAsRead(messageId: "${chat.messages[0]!.id}")`));
  expect(await listUnreadChats('ann')).toEqual({ unreadChats: [] });
});

test('a message can have files of supported types that its sender has uploaded', async () => {
  const backend = await start();
  const { controls } = backend;
  const upload = async (username: string, file: File) => {
    const form = new FormData();
    const query =
      'mutation ($file: AttachmentInput!) { uploadAttachment(file: $file) { id filename fileType size } }';
    // The query and its variables travel inside the form, with null where the file goes. map links
    // part 0 to variables.file.payload, and the file follows under that name.
    form.append('operations', JSON.stringify({ query, variables: { file: { payload: null } } }));
    form.append('map', '{"0":["variables.file.payload"]}');
    form.append('0', file);
    return sendRequest(backend, form, {}, controls.signIn(username).accessToken);
  };
  const pdf = await upload('ben', new File(['%PDF-1.4'], 'menu.pdf', { type: 'application/pdf' }));
  const uploaded = pdf.data!.uploadAttachment as { id: string };
  // The size is in bytes: %PDF-1.4 has 8 characters of one byte each.
  expect(uploaded).toMatchObject({ filename: 'menu.pdf', fileType: 'application/pdf', size: 8 });
  const htmlFile = new File(['<script>'], 'x.html', { type: 'text/html' });
  expect(errorCodeOf(await upload('ben', htmlFile))).toBe('InvalidArgument');

  const sendFile = `mutation ($chatId: ID!, $ids: [ID!]) {
    sendChatMessage(chatId: $chatId, message: { content: "", type: TEXT, attachmentIds: $ids }) { attachments { url } }
  }`;
  const variables = { chatId: controls.chat(...directChat).id, ids: [uploaded.id] };
  // Refused because the file belongs to Ben, not to the sender.
  await expect(controls.runAs('ann', sendFile, variables)).rejects.toThrow('NotFound');
  // The empty list overrides the one in variables, which leaves a message with neither text nor
  // file.
  await expect(controls.runAs('ben', sendFile, { ...variables, ids: [] })).rejects.toThrow('InvalidArgument');
  const { sendChatMessage } = await controls.runAs<{ sendChatMessage: { attachments: { url: string }[] } }>(
    'ben',
    sendFile,
    variables,
  );
  const { url } = sendChatMessage.attachments[0]!;
  expect(await (await fetch(url)).text()).toBe('%PDF-1.4');
  // The thumbnail is found by putting _thumb.jpg in place of .pdf in the file's address.
  const thumbnail = await fetch(url.replace('.pdf', '_thumb.jpg'));
  expect(thumbnail.headers.get('content-type')).toMatch('image');
});
