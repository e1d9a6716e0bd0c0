import type { Page } from '@playwright/test';
import { type Backend, startBackend } from '../backend/src/server.ts';
import { showChats } from '../e2e/chats.ts';
import { openAppAs } from '../e2e/fixtures.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import { type Measurement, median } from './tools/figures.ts';
import { timeTap, watchPainted } from './tools/painted.ts';

const runs = 5;
const people = ['ben', 'cleo'];

/** Measures creating a group, which starts with the tap that sends its first message. */
export async function measure(): Promise<Measurement[]> {
  const backend = await startBackend({ webRoot });
  const groupTimes: number[] = [];
  const bareTimes: number[] = [];
  for (let run = 0; run < runs; run++) {
    await visit(1, async ({ page }) => {
      await page.addInitScript(watchPainted);
      await openAppAs(page, backend, 'ann', backend.url);
      groupTimes.push(await timeGroupCreation(page, `first words ${run}`));
      await page.waitForTimeout(1000);
      bareTimes.push(await timeBareRequests(page, backend));
    });
  }
  await backend.close();
  return [
    {
      what: 'from "send" to the new group with its message, full speed',
      value: median(groupTimes),
      unit: 'ms',
      atMost: median(bareTimes) + 100,
      basis: 'bare requests + 100',
    },
  ];
}

async function timeGroupCreation(page: Page, text: string) {
  await showChats(page);
  await page.getByRole('button', { name: 'new message' }).click();
  for (const name of people) {
    await page.getByRole('textbox', { name: 'search user' }).fill(name);
    await page.getByRole('button', { name, exact: true }).click();
  }
  await page.getByRole('textbox', { name: 'write a message' }).fill(text);
  await page.waitForTimeout(1500);
  return timeTap(page.getByRole('button', { name: 'send' }), '[role=article]', text);
}

/** Creates the same group and message with plain requests, without the app. */
function timeBareRequests(page: Page, { controls, url }: Backend) {
  const { accessToken } = controls.signIn('ann');
  const userIds = ['ann', ...people].map((name) => controls.person(name).id);
  return page.evaluate(
    async ([address, token, ids]) => {
      const sendQuery = async (query: string) => {
        const response = await fetch(`${address}/query`, {
          method: 'POST',
          headers: { authorization: `Bearer ${token}`, 'content-type': 'application/json' },
          body: JSON.stringify({ query }),
        });
        return (await response.json()) as { data: { createGroupChat: { id: string } } };
      };
      const startedAt = performance.now();
      const { data } = await sendQuery(
        `mutation { createGroupChat(chatConfiguration: { name: "", userIds: ${JSON.stringify(ids)} }) { id } }`,
      );
      const { id } = data.createGroupChat;
      await sendQuery(
        `mutation { sendChatMessage(chatId: "${id}", message: { content: "hi", type: TEXT }) { id } }`,
      );
      return performance.now() - startedAt;
    },
    [url, accessToken, userIds] as const,
  );
}
