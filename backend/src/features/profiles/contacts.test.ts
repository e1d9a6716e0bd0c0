import { expect, test } from 'vitest';
import { addPost } from '../../data/posts.ts';
import type { Backend } from '../../server.ts';
import { outcome } from '../../testing/ask.ts';
import { backendStarter } from '../../testing/backendStarter.ts';

const start = backendStarter();

const send = ({ controls }: Backend, ...people: [name: string, ...numbers: string[]][]) =>
  controls.ask(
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

async function find({ controls }: Backend, who: string, searchQuery = '') {
  const { getUserContacts } = await controls.ask<{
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
  await send(backend, ['Old friend', '1'], ['Theo', '2', '3']);
  const [, theo] = await find(backend, 'ann');
  await send(backend, ['Theo', '2', '3'], ['', '4'], ['Nobody can call']);
  expect(await find(backend, 'ann')).toEqual([
    theo,
    { id: expect.any(String), name: '4', phone: { number: '4' } },
  ]);
  expect(await find(backend, 'ann', ' THE')).toEqual([theo]);
  expect(await find(backend, 'ben')).toEqual([]);
});

test('people can notify only their own contacts, and only about content that they may see', async () => {
  const backend = await start();
  const { controls, data } = backend;
  await send(backend, ['Theo', '2']);
  const [theo] = await find(backend, 'ann');
  const circle = controls.circle('street food');
  const content = { type: 'TEXT', text: 'soup', more: '', color: 'none' } as const;
  const post = addPost(data, { authorId: controls.person('ben').id, circleId: circle.id, content });
  const tell = (who: string, entityID: string, notifyType: string) =>
    outcome(
      controls.ask(
        who,
        `mutation($id: ID!, $entityID: ID) {
          notifyContact(contactID: $id, entityID: $entityID, notifyType: ${notifyType}) { success }
        }`,
        { id: theo!.id, entityID },
      ),
    );
  expect(await tell('ann', post.id, 'SHARE_POST')).toBe('done');
  expect(await tell('ann', circle.id, 'INVITE_CIRCLE')).toBe('done');
  expect(await tell('ben', post.id, 'SHARE_POST')).toBe('NotFound');
  circle.visibility = 'PRIVATE';
  circle.members.delete(controls.person('ann').id);
  expect(await tell('ann', post.id, 'SHARE_POST')).toBe('PermissionDenied');
  expect(await tell('ann', circle.id, 'INVITE_CIRCLE')).toBe('PermissionDenied');
});
