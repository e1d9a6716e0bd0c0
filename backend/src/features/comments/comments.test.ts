import { expect, test } from 'vitest';
import type { Circle } from '../../data/circles.ts';
import { postId } from '../../sample/posts.ts';
import { town } from '../../sample/town.ts';
import type { Backend } from '../../server.ts';
import { outcome, toGraphQLLiteral } from '../../testing/ask.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { somePosts } from '../posts/sample/somePosts.ts';

const start = backendStarter();
const thread = postId('text000001');

interface NewComment {
  text?: string;
  postId?: string;
  parentId?: string;
  attachmentIds?: string[];
}

async function write({ controls }: Backend, username: string, comment: NewComment = {}): Promise<string> {
  const data = toGraphQLLiteral({ postId: thread, parentId: '', text: 'hello', ...comment });
  const query = `mutation { createComment(data: ${data}) { id } }`;
  return (await controls.ask<{ createComment: { id: string } }>(username, query)).createComment.id;
}

const act = ({ controls }: Backend, username: string, field: string) =>
  outcome(controls.ask(username, `mutation { ${field} { success } }`));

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
  change(backend.controls.circle('street food'), backend.controls.person('ben').id);
  const before = backend.data.comments.size;
  expect(await outcome(write(backend, username, comment))).toBe(expected);
  expect(backend.data.comments.size - before).toBe(expected === 'done' ? 1 : 0);
});

test('replies are counted on all levels above them, and notify the author of the post', async () => {
  const backend = await start({ scenario: somePosts });
  const ids = [''];
  for (let level = 1; level <= 6; level++)
    ids.push(await write(backend, 'ann', { postId: postId('poll000001'), parentId: ids.at(-1)! }));
  const nested = (levels: number): string =>
    levels === 0
      ? 'repliesCount'
      : `repliesCount repliesConnection(cursor: { id: "", limit: 40, dir: forward }) { edges { node { ${nested(levels - 1)} } } }`;
  const { getPost, getComments } = await backend.controls.ask<Record<string, object>>(
    'ben',
    `{ getPost(shortId: "poll000001") { counters { comments } }
       getComments(data: { postId: "${postId('poll000001')}", cursor: { id: "", limit: 20, dir: forward } }) {
         edges { node { ${nested(4)} } } } }`,
  );
  expect(getPost).toEqual({ counters: { comments: 6 } });
  expect(JSON.stringify(getComments).match(/\d+/g)).toEqual(['5', '4', '3', '2', '1']);
  const news = backend.data.notifications.filter(({ action }) => action === 'post_comment');
  expect(news.map(({ subSource }) => subSource.id)).toEqual(ids.slice(1));
});

test('only moderators can pin a comment, one at a time; deleted comments stay in the thread', async () => {
  const backend = await start({ scenario: somePosts });
  const { data, controls } = backend;
  const pinned = async () =>
    (
      await controls.ask<{ getPinnedComments: { id: string }[] }>(
        'ben',
        `{ getPinnedComments(postId: "${thread}") { id } }`,
      )
    ).getPinnedComments.map(({ id }) => id);
  const [first, second] = data.posts.get(thread)!.comments.map(({ id }) => id) as [string, string];
  const [mine, own] = [await write(backend, 'ann'), await write(backend, 'ben')];

  expect(await pinned()).toEqual([first]);
  expect(await act(backend, 'ben', `pinComment(commentId: "${mine}", order: 0)`)).toBe('PermissionDenied');
  expect(await act(backend, 'ann', `pinComment(commentId: "${second}", order: 0)`)).toBe(
    'FailedPrecondition',
  );
  expect(await act(backend, 'ann', `pinComment(commentId: "${mine}", order: 0)`)).toBe('done');
  expect(await pinned()).toEqual([mine]);
  expect(await act(backend, 'ben', `unpinComment(commentId: "${mine}")`)).toBe('PermissionDenied');
  const remove = (username: string, id: string) =>
    act(backend, username, `deleteComment(data: { id: "${id}" })`);
  expect([await remove('ben', mine), await remove('ben', own), await remove('ann', mine)]).toEqual([
    'PermissionDenied',
    'done',
    'done',
  ]);
  expect(await pinned()).toEqual([]);
  expect(
    data.posts
      .get(thread)!
      .comments.slice(-2)
      .map(({ deletedAt }) => deletedAt !== null),
  ).toEqual([true, true]);
});

test('an upload address works once, and only the uploader can attach the picture to a comment', async () => {
  const backend = await start({ scenario: somePosts });
  const { controls } = backend;
  type Created = { createFile: { id: string; uploadURL: string } };
  const create = async () =>
    (
      await controls.ask<Created>(
        'ben',
        'mutation { createFile(in: { purpose: CommentAttachments }) { id uploadURL } }',
      )
    ).createFile;
  const put = async (url: string, text: string) => (await fetch(url, { method: 'PUT', body: text })).status;
  const png = '\x7fPNG\r\n, more or less';
  const [picture, page] = [await create(), await create()];
  expect(await outcome(write(backend, 'ben', { attachmentIds: [picture.id] }))).toBe('InvalidArgument');
  expect(await put(page.uploadURL, '<html></html>')).toBe(415);
  expect([await put(picture.uploadURL, png), await put(picture.uploadURL, png)]).toEqual([200, 404]);
  expect(await outcome(write(backend, 'ann', { attachmentIds: [picture.id] }))).toBe('InvalidArgument');
  const id = await write(backend, 'ben', { text: '', attachmentIds: [picture.id] });
  const { getComments } = await controls.ask<{
    getComments: { edges: { node: { id: string; attachments: { url: string }[] } }[] };
  }>(
    'ann',
    `{ getComments(data: { postId: "${thread}", cursor: { id: "", limit: 1, dir: back } }) {
       edges { node { id attachments { url } } } } }`,
  );
  const [{ node }] = getComments.edges as [(typeof getComments.edges)[0]];
  const { url } = node.attachments[0]!;
  for (const address of [url, url.replace(/\.\w+$/, '_thumb.jpg')])
    expect(await (await fetch(address)).text()).toBe(png);
  expect(node.id).toBe(id);
});

test('the long thread has 500 comments on five levels', async () => {
  const { data } = await start({ scenario: town });
  const countByLevel: number[] = [];
  const count = (ids: { replies: never[] }[], level: number) => {
    countByLevel[level] = (countByLevel[level] ?? 0) + ids.length;
    for (const { replies } of ids) if (replies.length) count(replies, level + 1);
  };
  count(data.posts.getByShortId('thread0001')!.comments as never, 0);
  expect(countByLevel).toHaveLength(5);
  expect(countByLevel.reduce((a, b) => a + b)).toBe(500);
});
