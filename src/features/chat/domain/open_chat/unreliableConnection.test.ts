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
    const before = direct.messages.length;
    const random = new SeededRandom(process.env.SEED ?? 'a bad line');
    const sides = Object.values(await openChatInBothApps());
    const sent: Promise<unknown>[] = [];
    let refused = 0;
    for (let i = 0; i < 500; i++) {
      const fate = random.below(20);
      if (fate < 2) refused += 1;
      const fates = [
        { refuse: 'FailedPrecondition' as const },
        { status: 502 },
        { loseResponse: true },
        { loseResponse: true, delay: 20 },
        { delay: random.below(30) },
      ];
      controls.planResponse('sendChatMessage', fates[fate] ?? {});
      // Users do send the same text twice.
      const text = random.chance(0.3) ? 'ok' : `message ${String(i).padStart(3, '0')}`;
      sent.push(sides[random.below(2)]!.messages.send(createDraft(text)));
      if (random.chance(0.02)) controls.cutWebsockets({ stayDown: random.chance(0.5) });
      if (random.chance(0.1)) controls.restoreWebsockets();
      if (random.chance(0.05)) controls.planResponse('chat.messagesConnection', { status: 502 });
      if (random.chance(0.2)) await new Promise((resolve) => setTimeout(resolve, random.below(40)));
    }
    await Promise.all(sent);
    controls.restoreWebsockets();

    const stored = direct.messages.map(({ id }) => id);
    expect(stored).toHaveLength(before + 500 - refused);
    for (const { rows, loadAllMessages } of sides) {
      const shown = () => rows().flatMap(({ message }) => message.id || []);
      await vi.waitFor(() => expect(shown().at(-1)).toBe(stored.at(-1)), { timeout: 25_000 });
      const allIsThere = async () => {
        await loadAllMessages();
        expect(shown()).toEqual(stored);
      };
      await vi.waitFor(allIsThere, { timeout: 10_000 });
      expect(new Set(rows().map(({ key }) => key)).size).toBe(rows().length);
      const written = rows().filter(
        ({ isMine, message }) => isMine && message.content.startsWith('message '),
      );
      const inOrder = written.filter(({ message }) => message.id).map(({ message }) => message.content);
      expect(inOrder).toEqual(inOrder.toSorted());
    }
    const unsent = sides.flatMap(({ rows }) => rows().filter(({ message }) => !message.id));
    expect(unsent.map(({ message }) => message.status)).toEqual(Array(refused).fill('notSent'));
  },
);
