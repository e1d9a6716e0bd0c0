/*
 * Checks who sees which collections, how saving and collecting posts affect each other, and who
 * may change a collection. The helpers build GraphQL fields as text, run them as a given person
 * and sum up collections as strings such as "general 5". Each test starts its own backend, and the
 * steps within a test build on one another.
 */
import { expect, test } from 'vitest';
import { postId } from '../../sample/posts.ts';
import type { Backend } from '../../server.ts';
import { outcomeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { collectionId } from './sample/addSampleCollection.ts';
import { someCollections } from './sample/someCollections.ts';

const start = backendStarter();
const startWithCollections = () => start({ scenario: someCollections });

const soupResearch = collectionId('ann', 'soup research');
const bensPrivateCollection = collectionId('ben', 'one day, maybe');

interface Collections {
  collectionsConnection: {
    edges: { node: { title: string; counters: { posts: number }; previewPosts: { id: string }[] } }[];
  };
}

/** Returns the collections that `viewer` sees, with their number of posts: "soup research 5". */
async function listCollections({ controls }: Backend, viewer: string, owner = viewer, withGeneral = true) {
  const { id } = controls.person(owner);
  // The previews are requested too, so their resolver runs, but just the title and the count reach
  // the result.
  const response = await controls.runAs<Collections>(
    viewer,
    `{ collectionsConnection(userId: "${id}", cursor: { id: "", limit: 0, dir: forward },
        withPreviewPosts: true, returnSavedPostsCollection: ${withGeneral}) {
        edges { node { title counters { posts } previewPosts { id } } } } }`,
  );
  return response.collectionsConnection.edges.map(({ node }) => `${node.title} ${node.counters.posts}`);
}

const runMutation = ({ controls }: Backend, field: string, viewer = 'ann') =>
  outcomeOf(controls.runAs(viewer, `mutation { ${field} }`));
const addPost = (collection: string, shortId: string) =>
  `addPostToCollection(collectionId: "${collection}", postId: "${postId(shortId)}") { success }`;
const setSaved = (shortId: string, saveStatus: boolean) =>
  `savePostStatus(postId: "${postId(shortId)}", saveStatus: ${saveStatus}) { success }`;
const removePosts = (collection: string, ...shortIds: string[]) =>
  `deletePostsFromCollection(collectionId: "${collection}", unsave: true,
    postIds: ${JSON.stringify(shortIds.map(postId))}) { success }`;

test('people see their own collections, and the public ones of others', async () => {
  const backend = await startWithCollections();
  expect(await listCollections(backend, 'ann')).toEqual(['general 5', 'soup research 5']);
  expect(await listCollections(backend, 'ann', 'ann', false)).toEqual(['soup research 5']);
  // Ann sees neither Ben's private collection nor his "general" one, although withGeneral is true
  // here.
  expect(await listCollections(backend, 'ann', 'ben')).toEqual(['bread theory 1']);
  expect(await listCollections(backend, 'ben', 'ann')).toEqual([]);
});

test('a collection contains each post once, until the post is unsaved', async () => {
  const backend = await startWithCollections();
  // The "general" collection has its owner's user id as its id.
  const general = backend.controls.person('ann').id;
  // The counts are totals after each step, starting from 5 and 5. Adding photo00001 changes
  // nothing, as it is in both already, while photo00002 is new and also becomes saved. Unsaving
  // photo00002 takes it out of both collections, but saving it again puts it back in "general"
  // alone.
  const steps: [field: string, general: number, soup: number][] = [
    [addPost(soupResearch, 'photo00001'), 5, 5],
    [addPost(soupResearch, 'photo00002'), 6, 6],
    [setSaved('photo00003', true), 7, 6],
    [setSaved('photo00002', false), 6, 5],
    [setSaved('photo00002', true), 7, 5],
    [removePosts(soupResearch, 'photo00001', 'photo00003'), 6, 4],
    [removePosts(general, 'photo00003'), 5, 4],
  ];
  // The steps run in order on the same backend, so moving one changes the numbers that follow. In
  // the sixth, photo00001 leaves both collections, while photo00003 stays saved because it isn't
  // in "soup research".
  for (const [field, inGeneral, inSoup] of steps) {
    expect(await runMutation(backend, field)).toBe('done');
    // The field is part of the comparison so that a failure shows which step went wrong.
    expect([field, ...(await listCollections(backend, 'ann'))]).toEqual([
      field,
      `general ${inGeneral}`,
      `soup research ${inSoup}`,
    ]);
  }
  // Deleting a collection doesn't unsave its posts: "general" still has 5.
  expect(await runMutation(backend, `deleteCollection(collectionId: "${soupResearch}") { success }`)).toBe(
    'done',
  );
  expect(await listCollections(backend, 'ann')).toEqual(['general 5']);
});

test('only owners can change a collection, and "general" can’t be deleted', async () => {
  const backend = await startWithCollections();
  const { id } = backend.controls.person('ann');
  const create = (title: string) =>
    `createCollection(collection: { title: "${title}", description: "", isPublic: true }) { id }`;
  // A title of nothing but a space counts as missing.
  expect(await runMutation(backend, create(' '))).toBe('InvalidArgument');
  expect(await runMutation(backend, create('newest'))).toBe('done');
  // The new collection goes before the older one, but after "general".
  expect(await listCollections(backend, 'ann')).toEqual(['general 5', 'newest 0', 'soup research 5']);
  expect(await runMutation(backend, `deleteCollection(collectionId: "${id}") { success }`)).toBe(
    'FailedPrecondition',
  );
  // Ann tries all of these on Ben's collections. "bread theory" is one she can see, so being able
  // to read a collection doesn't let her change it.
  for (const field of [
    addPost(bensPrivateCollection, 'photo00001'),
    removePosts(collectionId('ben', 'bread theory'), 'ownpost001'),
    `deleteCollection(collectionId: "${bensPrivateCollection}") { success }`,
  ])
    expect(await runMutation(backend, field)).toBe('PermissionDenied');
  // Ben's collections still have their posts after the refusals.
  expect(await listCollections(backend, 'ben')).toEqual(['general 2', 'one day, maybe 1', 'bread theory 1']);
});
