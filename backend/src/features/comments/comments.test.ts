/*
 * Tests comments through GraphQL requests against a backend started afresh in each test. Requests
 * run under a username, and the results are checked both in the responses and directly in the
 * backend's data. Most of the tests use the small scenario somePosts, and the last one checks the
 * long thread of the town. Refusals are compared by their code, with 'done' standing for success.
 */
import { expect, test } from 'vitest';
import type { Circle } from '../../data/circles.ts';
import { postId } from '../../sample/posts.ts';
import { town } from '../../sample/town.ts';
import type { Backend } from '../../server.ts';
import { outcomeOf, toGraphQLLiteral } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { somePosts } from '../posts/sample/somePosts.ts';

const start = backendStarter();
const threadPostId = postId('text000001');

interface NewComment {
  text?: string;
  postId?: string;
  parentId?: string;
  attachmentIds?: string[];
}

/**
 * Returns the new comment's id for tests that build on it. Tests that expect a refusal pass the
 * promise to outcomeOf without awaiting it.
 */
async function writeComment(
  { controls }: Backend,
  username: string,
  comment: NewComment = {},
): Promise<string> {
  // The spread comes last, so a test names only the fields that matter to it. The defaults make a
  // valid top-level comment on the thread post.
  const data = toGraphQLLiteral({ postId: threadPostId, parentId: '', text: 'hello', ...comment });
  const query = `mutation { createComment(data: ${data}) { id } }`;
  return (await controls.runAs<{ createComment: { id: string } }>(username, query)).createComment.id;
}

const runMutation = ({ controls }: Backend, username: string, field: string) =>
  outcomeOf(controls.runAs(username, `mutation { ${field} { success } }`));

/** Ann directs the circle, Ben is a member. */
test.each<[string, 'ann' | 'ben', (circle: Circle, ben: string) => unknown, NewComment, string]>([
  ['allowed for a member', 'ben', () => {}, {}, 'done'],
  [
    'refused if comments are off',
    'ben',
    ({ disabledOptions }) => disabledOptions.add('Comments'),
    {},
    'PermissionDenied',
  ],
  [
    'allowed for the director if comments are off',
    'ann',
    ({ disabledOptions }) => disabledOptions.add('Comments'),
    {},
    'done',
  ],
  [
    'refused for a banned person',
    'ben',
    ({ banned }, ben) => banned.set(ben, { formerRole: 'MEMBER', bannedAt: '' }),
    {},
    'PermissionDenied',
  ],
  [
    'refused with a blacklisted word',
    'ben',
    ({ blacklistedWords }) => blacklistedWords.add('HELLO'),
    {},
    'FailedPrecondition',
  ],
  ['refused if blank', 'ben', () => {}, { text: ' ' }, 'InvalidArgument'],
  ['refused with an unknown file', 'ben', () => {}, { attachmentIds: ['x'] }, 'InvalidArgument'],
  ['refused as a reply to an unknown comment', 'ben', () => {}, { parentId: 'x' }, 'NotFound'],
  ['refused on an unknown post', 'ben', () => {}, { postId: 'x' }, 'NotFound'],
])('writing a comment: %s', async (_, username, change, comment, expected) => {
  const backend = await start({ scenario: somePosts });
  // The row changes the circle after the start and before the request, so each case begins with
  // the same data and differs in one condition.
  change(backend.controls.circle('street food'), backend.controls.person('ben').id);
  const commentCountBefore = backend.data.comments.size;
  expect(await outcomeOf(writeComment(backend, username, comment))).toBe(expected);
  // A refused comment must leave nothing behind, so the count is compared as well as the outcome.
  expect(backend.data.comments.size - commentCountBefore).toBe(expected === 'done' ? 1 : 0);
});

test('replies are counted on all levels above them, and notify the author of the post', async () => {
  const backend = await start({ scenario: somePosts });
  // The empty id is the parent of the first comment, which makes it top-level. Each later comment
  // replies to the one before, giving a chain of six.
  const ids = [''];
  for (let level = 1; level <= 6; level++)
    ids.push(await writeComment(backend, 'ann', { postId: postId('poll000001'), parentId: ids.at(-1)! }));
  // GraphQL has no recursive selection, so the query is nested by hand: 4 levels ask for
  // repliesCount five times, the last time without going deeper.
  const nestedSelection = (levels: number): string =>
    levels === 0
      ? 'repliesCount'
      : `repliesCount repliesConnection(cursor: { id: "", limit: 40, dir: forward }) { edges { node { ${nestedSelection(levels - 1)} } } }`;
  const { getPost, getComments } = await backend.controls.runAs<Record<string, object>>(
    'ben',
    `{ getPost(shortId: "poll000001") { counters { comments } }
       getComments(data: { postId: "${postId('poll000001')}", cursor: { id: "", limit: 20, dir: forward } }) {
         edges { node { ${nestedSelection(4)} } } } }`,
  );
  expect(getPost).toEqual({ counters: { comments: 6 } });
  // The counts are the only digits in the selected fields. The first comment of the chain has five
  // comments below it, the fifth has one, and the sixth lies deeper than the query goes.
  expect(JSON.stringify(getComments).match(/\d+/g)).toEqual(['5', '4', '3', '2', '1']);
  const notifications = backend.data.notifications.filter(({ action }) => action === 'post_comment');
  // Replies notify too, not just the top-level comment. The empty starting id is cut off before
  // comparing.
  expect(notifications.map(({ subSource }) => subSource.id)).toEqual(ids.slice(1));
});

test('only moderators can pin a comment, one at a time; deleted comments stay in the thread', async () => {
  const backend = await start({ scenario: somePosts });
  const { data, controls } = backend;
  const getPinnedIds = async () =>
    (
      await controls.runAs<{ getPinnedComments: { id: string }[] }>(
        'ben',
        `{ getPinnedComments(postId: "${threadPostId}") { id } }`,
      )
    ).getPinnedComments.map(({ id }) => id);
  // The scenario's first comment is pinned and its second is deleted, as the checks below rely on.
  const [first, second] = data.posts.get(threadPostId)!.comments.map(({ id }) => id) as [string, string];
  // Written one after the other, so these are the last two comments of the post, which the slice
  // at the end counts on.
  const [annsComment, bensComment] = [await writeComment(backend, 'ann'), await writeComment(backend, 'ben')];

  expect(await getPinnedIds()).toEqual([first]);
  expect(await runMutation(backend, 'ben', `pinComment(commentId: "${annsComment}", order: 0)`)).toBe(
    'PermissionDenied',
  );
  // Ann may pin here, so this refusal comes from the comment being deleted and not from her role.
  expect(await runMutation(backend, 'ann', `pinComment(commentId: "${second}", order: 0)`)).toBe(
    'FailedPrecondition',
  );
  expect(await runMutation(backend, 'ann', `pinComment(commentId: "${annsComment}", order: 0)`)).toBe('done');
  // The newly pinned comment has replaced the first one, without an unpinning in between.
  expect(await getPinnedIds()).toEqual([annsComment]);
  expect(await runMutation(backend, 'ben', `unpinComment(commentId: "${annsComment}")`)).toBe(
    'PermissionDenied',
  );
  const deleteComment = (username: string, id: string) =>
    runMutation(backend, username, `deleteComment(data: { id: "${id}" })`);
  // The order matters: Ben fails on Ann's comment while it still exists, and Ann's own deletion
  // comes last, when her comment is still pinned.
  expect([
    await deleteComment('ben', annsComment),
    await deleteComment('ben', bensComment),
    await deleteComment('ann', annsComment),
  ]).toEqual(['PermissionDenied', 'done', 'done']);
  // Deleting the pinned comment also unpins it, and the comment pinned earlier doesn't return.
  expect(await getPinnedIds()).toEqual([]);
  expect(
    data.posts
      .get(threadPostId)!
      .comments.slice(-2)
      .map(({ deletedAt }) => deletedAt !== null),
  ).toEqual([true, true]);
});

test('an upload address works once, and only the uploader can attach the picture to a comment', async () => {
  const backend = await start({ scenario: somePosts });
  const { controls } = backend;
  type CreateFileResponse = { createFile: { id: string; uploadURL: string } };
  const createFile = async () =>
    (
      await controls.runAs<CreateFileResponse>(
        'ben',
        'mutation { createFile(in: { purpose: CommentAttachments }) { id uploadURL } }',
      )
    ).createFile;
  // Both bodies are strings, so fetch sends the same content type for the picture and the HTML
  // page. A different answer can't come from that header.
  const uploadText = async (url: string, text: string) =>
    (await fetch(url, { method: 'PUT', body: text })).status;
  const png = '\x7fPNG\r\n, more or less';
  const [picture, htmlPage] = [await createFile(), await createFile()];
  // The file has an id but no content yet, which isn't enough to attach it.
  expect(await outcomeOf(writeComment(backend, 'ben', { attachmentIds: [picture.id] }))).toBe(
    'InvalidArgument',
  );
  expect(await uploadText(htmlPage.uploadURL, '<html></html>')).toBe(415);
  // The array is evaluated in order, so the first upload uses up the address and the second finds
  // nothing there.
  expect([await uploadText(picture.uploadURL, png), await uploadText(picture.uploadURL, png)]).toEqual([
    200, 404,
  ]);
  // Ann fails with a picture that Ben can attach right afterwards, so it is the uploader that
  // counts.
  expect(await outcomeOf(writeComment(backend, 'ann', { attachmentIds: [picture.id] }))).toBe(
    'InvalidArgument',
  );
  // A picture makes up for the empty text.
  const id = await writeComment(backend, 'ben', { text: '', attachmentIds: [picture.id] });
  const { getComments } = await controls.runAs<{
    getComments: { edges: { node: { id: string; attachments: { url: string }[] } }[] };
  }>(
    'ann',
    `{ getComments(data: { postId: "${threadPostId}", cursor: { id: "", limit: 1, dir: back } }) {
       edges { node { id attachments { url } } } } }`,
  );
  // Reading one comment backwards from the end gives the newest, which must be Ben's. Ann reads
  // it, so the picture isn't limited to its uploader.
  const [{ node }] = getComments.edges as [(typeof getComments.edges)[0]];
  const { url } = node.attachments[0]!;
  // The thumbnail address is the picture's address with another ending, and it serves the same
  // content.
  for (const address of [url, url.replace(/\.\w+$/, '_thumb.jpg')])
    expect(await (await fetch(address)).text()).toBe(png);
  expect(node.id).toBe(id);
});

test('the long thread has 500 comments on five levels', async () => {
  const { data } = await start({ scenario: town });
  const countByLevel: number[] = [];
  const count = (ids: { replies: never[] }[], level: number) => {
    countByLevel[level] = (countByLevel[level] ?? 0) + ids.length;
    // Without the length check, the deepest comments would add an entry of 0 for a sixth level,
    // and the length below would be 6.
    for (const { replies } of ids) if (replies.length) count(replies, level + 1);
  };
  count(data.posts.getByShortId('thread0001')!.comments as never, 0);
  expect(countByLevel).toHaveLength(5);
  expect(countByLevel.reduce((a, b) => a + b)).toBe(500);
});
