// @vitest-environment jsdom
import { backend, createDraft, startApp } from '../../../../../tools/testChatApps';
import { expect, test, vi } from 'vitest';

const { controls } = backend;
const direct = controls.chat('ann', 'ben');

test('after a restart, a message that was stored doesn’t show as unsent, even if many others followed', async () => {
  const chatBeforeRestart = await (await startApp('ann')).openChat(direct.id);
  const sendRequest = controls.planResponse('sendChatMessage', { hold: true });
  void chatBeforeRestart.messages.send(createDraft('who brings soup?'));
  await sendRequest.arrived;
  await controls.sendMessage('ann', direct.id, 'who brings soup?');
  for (let i = 0; i < 30; i++) await controls.sendMessage('ben', direct.id, `soup ${i}`);
  const restarted = await (await startApp('ann')).openChat(direct.id);
  expect(restarted.texts(31).slice(0, 2)).toEqual(['who brings soup?', 'soup 0']);
});

test('a message that was never stored delays neither the newest messages nor the next send', async () => {
  const chatBeforeRestart = await (await startApp('ann')).openChat(direct.id);
  controls.planResponse('sendChatMessage', { status: 502 });
  await chatBeforeRestart.messages.send(createDraft('never arrived'));
  for (let i = 0; i < 30; i++) await controls.sendMessage('ben', direct.id, `soup ${i}`);
  // A live subscription would reload the chat, and the request held below would be a different one.
  controls.cutWebsockets({ stayDown: true });
  const app = await startApp('ann');
  const { loadChat } = await import('../loadChat');
  const { OpenedChats } = await import('./OpenedChats');
  await loadChat(direct.id);
  controls.planResponse('chat.messagesConnection', {});
  const olderPageRequest = controls.planResponse('chat.messagesConnection', { hold: true });
  const messages = app.locate(OpenedChats).messagesOf(direct.id);
  const close = messages.open();
  const getTexts = () => messages.state.value.rows.map(({ message }) => message.content);
  const getStoredTexts = () => direct.messages.map(({ content }) => content);
  const becomesTrue = (condition: () => boolean) =>
    vi.waitUntil(condition, { timeout: 1000 }).then(
      () => true,
      () => false,
    );
  try {
    const isShown = await becomesTrue(() => getTexts().includes('soup 29'));
    void messages.send(createDraft('next'));
    const isSent = await becomesTrue(() => getStoredTexts().includes('next'));
    expect({ isShown, isSent }).toEqual({ isShown: true, isSent: true });
  } finally {
    void messages.loadOlder();
    await olderPageRequest.arrived;
    olderPageRequest.release();
    close();
  }
});
