import { theosNotifications } from '../../backend/src/features/notifications/sample/theosNotifications.ts';
import { postId } from '../../backend/src/sample/posts.ts';
import { test } from './fixtures.ts';

test('notifications lead to their pages from a push message, the list and a banner', async ({ start }) => {
  const { step, backend } = await start({
    as: 'theo',
    backendOptions: { scenario: theosNotifications },
    tappedPush: { action: 'post_comment', sourceId: postId('theoboat01') },
  });
  const { controls } = backend;
  await step('push', (phone) => phone.waitFor('she floats'));
  await step('list', async (phone) => {
    await phone.tap('back');
    await phone.tap('Inbox, 5 unread');
    await phone.waitFor('ben invited you to join tin boat club');
  });
  await step('joined', async (phone) => {
    await phone.tap('join');
    await phone.waitFor('joined');
  });
  await step('banner', async (phone) => {
    while (controls.countSubscribers(controls.person('theo').id, 'notify') === 0)
      await new Promise((resolve) => setTimeout(resolve, 50));
    controls.notify('theo', { action: 'follow', fromId: controls.person('ben').id, message: 'ben is here' });
    await phone.waitFor('ben is here');
  });
  await step('profile', async (phone) => {
    await phone.tap('ben is here');
    await phone.waitFor('Ben Osei');
  });
});
