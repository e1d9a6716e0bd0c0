import { expect, test } from 'vitest';
import { postId } from '../../sample/posts.ts';
import type { Backend } from '../../server.ts';
import { outcome } from '../../testing/ask.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { collectionId } from './sample/addSampleCollection.ts';
import { someCollections } from './sample/someCollections.ts';

const start = backendStarter();
const startWithCollections = () => start({ scenario: someCollections });

const soup = collectionId('ann', 'soup research');
const hidden = collectionId('ben', 'one day, maybe');

interface Collections {
  collectionsConnection: {
    edges: { node: { title: string; counters: { posts: number }; previewPosts: { id: string }[] } }[];
  };
}

/** Returns the collections that `viewer` sees, with their number of posts: "soup research 5". */
async function listed({ controls }: Backend, viewer: string, owner = viewer, withGeneral = true) {
  const { id } = controls.person(owner);
  const answer = await controls.ask<Collections>(
    viewer,
    `{ collectionsConnection(userId: "${id}", cursor: { id: "", limit: 0, dir: forward },
        withPreviewPosts: true, returnSavedPostsCollection: ${withGeneral}) {
        edges { node { title counters { posts } previewPosts { id } } } } }`,
  );
  return answer.collectionsConnection.edges.map(({ node }) => `${node.title} ${node.counters.posts}`);
}

const change = ({ controls }: Backend, field: string, viewer = 'ann') =>
  outcome(controls.ask(viewer, `mutation { ${field} }`));
const add = (collection: string, shortId: string) =>
  `addPostToCollection(collectionId: "${collection}", postId: "${postId(shortId)}") { success }`;
const save = (shortId: string, saveStatus: boolean) =>
  `savePostStatus(postId: "${postId(shortId)}", saveStatus: ${saveStatus}) { success }`;
const remove = (collection: string, ...shortIds: string[]) =>
  `deletePostsFromCollection(collectionId: "${collection}", unsave: true,
    postIds: ${JSON.stringify(shortIds.map(postId))}) { success }`;

test('people see their own collections, and the public ones of others', async () => {
  const backend = await startWithCollections();
  expect(await listed(backend, 'ann')).toEqual(['general 5', 'soup research 5']);
  expect(await listed(backend, 'ann', 'ann', false)).toEqual(['soup research 5']);
  expect(await listed(backend, 'ann', 'ben')).toEqual(['bread theory 1']);
  expect(await listed(backend, 'ben', 'ann')).toEqual([]);
});

test('a collection holds each saved post once, until it is no longer saved', async () => {
  const backend = await startWithCollections();
  const general = backend.controls.person('ann').id;
  const steps: [field: string, general: number, soup: number][] = [
    [add(soup, 'photo00001'), 5, 5],
    [add(soup, 'photo00002'), 6, 6],
    [save('photo00003', true), 7, 6],
    [save('photo00002', false), 6, 5],
    [save('photo00002', true), 7, 5],
    [remove(soup, 'photo00001', 'photo00003'), 6, 4],
    [remove(general, 'photo00003'), 5, 4],
  ];
  for (const [field, inGeneral, inSoup] of steps) {
    expect(await change(backend, field)).toBe('done');
    expect([field, ...(await listed(backend, 'ann'))]).toEqual([
      field,
      `general ${inGeneral}`,
      `soup research ${inSoup}`,
    ]);
  }
  expect(await change(backend, `deleteCollection(collectionId: "${soup}") { success }`)).toBe('done');
  expect(await listed(backend, 'ann')).toEqual(['general 5']);
});

test('only owners can change a collection, and "general" can’t be deleted', async () => {
  const backend = await startWithCollections();
  const { id } = backend.controls.person('ann');
  const create = (title: string) =>
    `createCollection(collection: { title: "${title}", description: "", isPublic: true }) { id }`;
  expect(await change(backend, create(' '))).toBe('InvalidArgument');
  expect(await change(backend, create('newest'))).toBe('done');
  expect(await listed(backend, 'ann')).toEqual(['general 5', 'newest 0', 'soup research 5']);
  expect(await change(backend, `deleteCollection(collectionId: "${id}") { success }`)).toBe(
    'FailedPrecondition',
  );
  for (const field of [
    add(hidden, 'photo00001'),
    remove(collectionId('ben', 'bread theory'), 'ownpost001'),
    `deleteCollection(collectionId: "${hidden}") { success }`,
  ])
    expect(await change(backend, field)).toBe('PermissionDenied');
  expect(await listed(backend, 'ben')).toEqual(['general 2', 'one day, maybe 1', 'bread theory 1']);
});
