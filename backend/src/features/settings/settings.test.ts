/*
 * Tests two settings that affect other data: the list of blocked people, which must stay complete
 * while it shrinks, and the deletion of an account. Both act through GraphQL requests, and the
 * second also looks into the stored data.
 */
import { expect, test } from 'vitest';
import { addComment } from '../../data/comments.ts';
import { addPost } from '../../data/posts.ts';
import { personId } from '../../sample/people.ts';
import { text } from '../../sample/posts.ts';
import { sendRequest } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { peopleBlockedByTheo } from './sample/peopleBlockedByTheo.ts';

const start = backendStarter();

test('unblocking a person between two pages skips nobody else in the list', async () => {
  const { controls } = await start({ scenario: peopleBlockedByTheo });
  const listedNames: string[] = [];
  // With 25 blocked people and a limit of 10, the pages hold 10, 10 and 5 names, and a fourth,
  // empty page ends the loop.
  for (let lastId = ''; ;) {
    const { blockedUsersConnection: page } = await controls.runAs<{
      blockedUsersConnection: { edges: { node: { id: string; username: string } }[] };
    }>(
      'theo',
      `{ blockedUsersConnection(cursor: { id: "${lastId}", limit: 10, dir: forward }) { edges { node { id username } } } }`,
    );
    if (page.edges.length === 0) break;
    listedNames.push(...page.edges.map(({ node }) => node.username));
    // The person who marks the cursor's place is the very one unblocked next. After the first page
    // that is boat_bargain_10, and the second page must still begin with boat_bargain_11.
    lastId = page.edges.at(-1)!.node.id;
    await controls.runAs(
      'theo',
      `mutation { changeBlockStatus(userId: "${lastId}", shouldBlock: false) { success } }`,
    );
  }
  expect(listedNames).toEqual(Array.from({ length: 25 }, (_, i) => `boat_bargain_${i + 1}`));
});

test('deleting an account ends its sessions, and leaves its messages without a name', async () => {
  const backend = await start();
  const { controls, data } = backend;
  // Signed in before the deletion, so that this token can be tried again afterwards.
  const { accessToken } = controls.signIn('ben');
  const { id: chatId } = controls.chat('ann', 'ben');
  const post = addPost(data, { authorId: personId('ann'), content: text('who is in?') });
  const comment = { postId: post.id, parentId: '', authorId: personId('ben'), text: 'me' };
  // Ben's comment is pinned to Ann's post, so deleting his account must also remove the pin from a
  // post that stays.
  post.pinnedCommentId = addComment(data, comment).id;
  await controls.runAs('ben', 'mutation { deleteAccountRequest(reason: "") { success } }');

  // The token was valid until the deletion and must now be refused.
  expect((await sendRequest(backend, '{ myProfile { id } }', {}, accessToken)).errors).toBeTruthy();
  expect(data.people.values().some(({ username }) => username === 'ben')).toBe(false);
  expect(post.pinnedCommentId).toBe('');
  const { chat } = await controls.runAs<{
    chat: { name: string; messagesConnection: { edges: { node: { author: { username: string } } }[] } };
  }>(
    'ann',
    `{ chat(id: "${chatId}") { name messagesConnection { edges { node { author { username } } } } } }`,
  );
  const names = new Set(chat.messagesConnection.edges.map(({ node }) => node.author.username));
  // For Ann the chat was named after Ben, so its name changes as well. His messages remain under
  // the replacement name, while hers keep "ann". Sorting makes the comparison independent of the
  // message order.
  expect([chat.name, [...names].sort()]).toEqual(['deleted account', ['ann', 'deleted account']]);
  // The chat stays readable for Ann, but she can't write to someone who has left.
  await expect(controls.sendMessage('ann', chatId, 'still there?')).rejects.toThrow('has left');
});
