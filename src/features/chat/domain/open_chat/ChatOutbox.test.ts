// @vitest-environment jsdom
import { appOf, backend, draft } from '../../../../../tools/testChatApps';
import { expect, test } from 'vitest';

const { controls } = backend;
const direct = controls.chat('ann', 'ben');

test('a message that had arrived when the app ended isn’t told as not sent, however much was said since', async () => {
  const before = await (await appOf('ann')).open(direct.id);
  const unanswered = controls.next('sendChatMessage', { hold: true });
  void before.messages.send(draft('who brings soup?'));
  await unanswered.arrived;
  await controls.say('ann', direct.id, 'who brings soup?');
  for (let i = 0; i < 30; i++) await controls.say('ben', direct.id, `soup ${i}`);
  const again = await (await appOf('ann')).open(direct.id);
  expect(again.texts(31).slice(0, 2)).toEqual(['who brings soup?', 'soup 0']);
});
