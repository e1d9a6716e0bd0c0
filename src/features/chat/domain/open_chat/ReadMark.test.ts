// @vitest-environment jsdom
import { backend, startApp } from '../../../../../tools/testChatApps';
import { expect, test } from 'vitest';
import { delay } from '../../../../core/delay';

const { controls } = backend;

test('a pending read mark isn’t sent for the next user who signs in on the same device', async () => {
  const group = controls.chat('ann', 'ben', 'cleo');
  await controls.sendMessage('cleo', group.id, 'anyone?');
  const app = await startApp('ann');
  const { messages } = await app.openChat(group.id);
  const readMarkRequest = controls.planResponse('markMessageAsRead', { refuse: 'Internal' });
  messages.markReadWhileInFront();
  await readMarkRequest.arrived;
  // The app retries after a second.
  await delay(500);
  const { forgetSession } = await import('../../../../dependency_injection/locator');
  const { AuthTokenStore } = await import('../../../../core/session/AuthTokenStore');
  forgetSession();
  await app.locate(AuthTokenStore).saveAuthTokens(controls.signIn('ben'));
  await delay(1000);
  expect(group.participants.get(controls.person('ben').id)!.readUpTo).toBeLessThan(group.lastMessageNumber);
});
