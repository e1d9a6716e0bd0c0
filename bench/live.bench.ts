import type { Page } from '@playwright/test';
import { startBackend } from '../backend/src/server.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import { enterLive } from './tools/enterLive.ts';
import { type Measurement, median } from './tools/figures.ts';
import { usedMemory } from './tools/memory.ts';

const runs = 3;
/** Events before the measurement, during which the browser compiles the code that handles them. */
const warmUpEvents = 600;
const measuredEvents = 3000;

/** Measures the memory that live events leak, in an app that receives counts of unread messages all day. */
export async function measure(): Promise<Measurement[]> {
  const backend = await startBackend({ webRoot });
  const { controls } = backend;
  const ann = controls.person('ann').id;
  const { unreadChats: chats } = await controls.runAs<{ unreadChats: object[] }>(
    'ann',
    '{ unreadChats { chatId chatType } }',
  );

  const publishUnreadCount = (chat: object, unreadMessagesCount: number) =>
    controls.publish(ann, { event: 'chat.updated', payload: { ...chat, unreadMessagesCount } });
  /** Resolves when the last event has changed the page. */
  async function send(page: Page, count: number) {
    for (let i = 0; i < count; i++) {
      publishUnreadCount(chats[i % chats.length]!, i % 7);
      if (i % 10 === 0) await page.waitForTimeout(1);
    }
    for (const chat of chats) publishUnreadCount(chat, 0);
    await page.getByRole('tab', { name: 'Chat', exact: true }).waitFor();
  }

  const measureOnce = () =>
    visit(4, async ({ page, devTools }) => {
      await enterLive(page, backend, 'ann');
      await send(page, warmUpEvents);
      const memoryBefore = await usedMemory(devTools);
      await send(page, measuredEvents);
      return ((await usedMemory(devTools)) - memoryBefore) * 2 ** 20;
    });
  const memoryGrowth: number[] = [];
  for (let run = 0; run < runs; run++) memoryGrowth.push(await measureOnce());
  await backend.close();
  return [
    {
      what: 'memory that each event leaks',
      value: median(memoryGrowth) / measuredEvents,
      unit: 'bytes',
      atMost: 100,
      basis: 'less than the size of an event',
    },
  ];
}
