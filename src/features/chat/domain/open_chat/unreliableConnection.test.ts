// @vitest-environment jsdom
import { backend, createDraft, openChatInBothApps } from '../../../../../tools/testChatApps';
import { expect, test, vi } from 'vitest';
import { SeededRandom } from '../../../../../backend/src/SeededRandom.ts';

const { controls } = backend;
const direct = controls.chat('ann', 'ben');

test(
  '500 messages from two users over an unreliable connection arrive once and in the same order',
  {
    timeout: 120_000,
  },
  async () => {
    const storedBefore = direct.messages.length;
    const random = new SeededRandom(process.env.SEED ?? 'a bad line');
    const apps = Object.values(await openChatInBothApps());
    const sending: Promise<unknown>[] = [];
    let refusedCount = 0;
    for (let i = 0; i < 500; i++) {
      const responseIndex = random.below(20);
      if (responseIndex < 2) refusedCount += 1;
      const plannedResponses = [
        { refuse: 'FailedPrecondition' as const },
        { status: 502 },
        { loseResponse: true },
        { loseResponse: true, delay: 20 },
        { delay: random.below(30) },
      ];
      controls.planResponse('sendChatMessage', plannedResponses[responseIndex] ?? {});
      // Users do send the same text twice.
      const text = random.chance(0.3) ? 'ok' : `message ${String(i).padStart(3, '0')}`;
      sending.push(apps[random.below(2)]!.messages.send(createDraft(text)));
      if (random.chance(0.02)) controls.cutWebsockets({ stayDown: random.chance(0.5) });
      if (random.chance(0.1)) controls.restoreWebsockets();
      if (random.chance(0.05)) controls.planResponse('chat.messagesConnection', { status: 502 });
      if (random.chance(0.2)) await new Promise((resolve) => setTimeout(resolve, random.below(40)));
    }
    await Promise.all(sending);
    controls.restoreWebsockets();

    const storedIds = direct.messages.map(({ id }) => id);
    expect(storedIds).toHaveLength(storedBefore + 500 - refusedCount);
    for (const { rows, loadAllMessages } of apps) {
      const getShownIds = () => rows().flatMap(({ message }) => message.id || []);
      await vi.waitFor(() => expect(getShownIds().at(-1)).toBe(storedIds.at(-1)), { timeout: 25_000 });
      const expectAllMessages = async () => {
        await loadAllMessages();
        expect(getShownIds()).toEqual(storedIds);
      };
      await vi.waitFor(expectAllMessages, { timeout: 10_000 });
      expect(new Set(rows().map(({ key }) => key)).size).toBe(rows().length);
      const ownMessages = rows().filter(
        ({ isMine, message }) => isMine && message.content.startsWith('message '),
      );
      const storedTexts = ownMessages
        .filter(({ message }) => message.id)
        .map(({ message }) => message.content);
      expect(storedTexts).toEqual(storedTexts.toSorted());
    }
    const unsent = apps.flatMap(({ rows }) => rows().filter(({ message }) => !message.id));
    expect(unsent.map(({ message }) => message.status)).toEqual(Array(refusedCount).fill('notSent'));
  },
);
