/*
 * Tests address books: uploading and searching them, and asking to notify a contact about a post
 * or circle. In both tests ann uploads the contacts, while ben serves as the person who must not
 * see or use them. Contacts are addressed by the ids that a search returns, so each test uploads
 * and searches before it goes on.
 */
import { expect, test } from 'vitest';
import { addPost } from '../../data/posts.ts';
import type { Backend } from '../../server.ts';
import { outcomeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';

const start = backendStarter();

/**
 * The first entry of each tuple is the name and the rest are its phone numbers, possibly none.
 */
const uploadContacts = ({ controls }: Backend, ...people: [name: string, ...numbers: string[]][]) =>
  controls.runAs(
    'ann',
    'mutation($all: [UserContactsInput!]!) { addUserContacts(userContactsInput: $all) { success } }',
    {
      all: people.map(([fullName, ...numbers]) => ({
        fullName,
        familyName: '',
        hasAvatar: false,
        hasJobTitle: false,
        phoneNumber: numbers.map((number) => ({ label: 'mobile', number })),
      })),
    },
  );

async function findContacts({ controls }: Backend, who: string, searchQuery = '') {
  const { getUserContacts } = await controls.runAs<{
    getUserContacts: { contacts: { id: string; name: string; phone: { number: string } }[] };
  }>(
    who,
    'query($searchQuery: String) { getUserContacts(searchQuery: $searchQuery) { contacts { id name phone { number } } } }',
    { searchQuery },
  );
  return getUserContacts.contacts;
}

test('a new address book replaces the previous one, and only its owner sees it', async () => {
  const backend = await start();
  await uploadContacts(backend, ['Old friend', '1'], ['Theo', '2', '3']);
  const [, theo] = await findContacts(backend, 'ann');
  await uploadContacts(backend, ['Theo', '2', '3'], ['', '4'], ['Nobody can call']);
  // Theo keeps the id from the first upload, since name and first number are the same. The
  // nameless entry takes its number as name, the one without a number is dropped, and so is the
  // old friend.
  expect(await findContacts(backend, 'ann')).toEqual([
    theo,
    { id: expect.any(String), name: '4', phone: { number: '4' } },
  ]);
  // Spaces around the query and its case don't matter.
  expect(await findContacts(backend, 'ann', ' THE')).toEqual([theo]);
  expect(await findContacts(backend, 'ben')).toEqual([]);
});

test('people can notify only their own contacts, and only about content that they may see', async () => {
  const backend = await start();
  const { controls, data } = backend;
  await uploadContacts(backend, ['Theo', '2']);
  const [theo] = await findContacts(backend, 'ann');
  const circle = controls.circle('street food');
  const content = { type: 'TEXT', text: 'soup', more: '', color: 'none' } as const;
  const post = addPost(data, { authorId: controls.person('ben').id, circleId: circle.id, content });
  const notifyTheo = (who: string, entityID: string, notifyType: string) =>
    outcomeOf(
      controls.runAs(
        who,
        `mutation($id: ID!, $entityID: ID) {
          notifyContact(contactID: $id, entityID: $entityID, notifyType: ${notifyType}) { success }
        }`,
        { id: theo!.id, entityID },
      ),
    );
  expect(await notifyTheo('ann', post.id, 'SHARE_POST')).toBe('done');
  expect(await notifyTheo('ann', circle.id, 'INVITE_CIRCLE')).toBe('done');
  // The contact isn't in an address book of ben's, so the request fails before the post is looked
  // at.
  expect(await notifyTheo('ben', post.id, 'SHARE_POST')).toBe('NotFound');
  // As an outsider of a now private circle, ann may neither share its post nor invite to it.
  circle.visibility = 'PRIVATE';
  circle.members.delete(controls.person('ann').id);
  expect(await notifyTheo('ann', post.id, 'SHARE_POST')).toBe('PermissionDenied');
  expect(await notifyTheo('ann', circle.id, 'INVITE_CIRCLE')).toBe('PermissionDenied');
});
