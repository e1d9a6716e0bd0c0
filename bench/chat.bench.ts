import type { Page } from '@playwright/test';
import { WebSocketServer } from 'ws';
import { type Backend, startBackend } from '../backend/src/server.ts';
import { showChats } from '../e2e/chats.ts';
import { openAppAs } from '../e2e/fixtures.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import { type Measurement, median } from './tools/figures.ts';
import { longestTask } from './tools/longestTask.ts';
import { timeTap, watchPainted } from './tools/painted.ts';

const messageCount = 100;
const openingRuns = 5;
/** Scroll speed of a steadily turned mouse wheel, in points per second. */
const scrollSpeed = 5000;

/** Measures chatting between two users, and opening and scrolling through a chat of 5,000 messages. */
export async function measure(): Promise<Measurement[]> {
  const backend = await startBackend({ webRoot });
  const [deliveryTime, echoTime] = [await timeDelivery(backend), await timeEcho()];
  const openingTime = await timeOpening(backend);
  const scrollingTask = await scrollUp(backend);
  const typingTask = await typeWhileOthersWrite(backend);
  await backend.close();
  return [
    {
      what: 'from "send" to the other user’s screen, 95th percentile, full speed',
      value: deliveryTime,
      unit: 'ms',
      atMost: echoTime + 30,
      basis: 'bare websocket + 30',
    },
    {
      what: 'from the tap on a chat of 5,000 messages to its newest message, full speed',
      value: openingTime,
      unit: 'ms',
      atMost: 100,
    },
    {
      what: 'scrolling up to the first of 5,000 messages: longest task',
      value: scrollingTask,
      unit: 'ms',
      atMost: 50,
    },
    {
      what: 'typing while 20 messages a second arrive: longest task',
      value: typingTask,
      unit: 'ms',
      atMost: 50,
    },
  ];
}

const longChat = 'kitchen table';
const findChat = ({ controls }: Backend) => controls.chat(longChat);
const textsOf = (backend: Backend) => findChat(backend).messages.map(({ content }) => content);

async function openChat(page: Page, backend: Backend, username: string) {
  await openAppAs(page, backend, username, `${backend.url}/chat/${findChat(backend).id}`);
  await page.getByRole('article').first().waitFor();
  await page.waitForTimeout(1500);
}

const percentile95 = (values: readonly number[]) =>
  values.toSorted((a, b) => a - b)[Math.ceil(values.length * 0.95) - 1]!;

function timeDelivery(backend: Backend) {
  return visit(1, ({ page: ann }) =>
    visit(1, async ({ page: ben }) => {
      await Promise.all([ann, ben].map((page) => page.addInitScript(watchPainted)));
      await openChat(ann, backend, 'ann');
      await openChat(ben, backend, 'ben');
      const times: number[] = [];
      for (let i = 0; i < messageCount; i++) {
        const text = `delivery ${i}.`;
        const shown = ben.evaluate((awaited) => window.paintedAt('[role=article]', awaited), text);
        await ann.getByRole('textbox').fill(text);
        await ann.getByRole('button', { name: 'send' }).click();
        times.push((await shown) - (await ann.evaluate(() => window.tappedAt)));
      }
      return percentile95(times);
    }),
  );
}

/** Measures the round trip over a plain websocket, without the app. */
async function timeEcho() {
  const server = new WebSocketServer({ port: 0 });
  server.on('connection', (socket) => socket.on('message', (data) => socket.send(data)));
  const { port } = server.address() as { port: number };
  const times = await visit(1, ({ page }) =>
    page.evaluate(
      async ([address, count]) => {
        const socket = new WebSocket(address);
        await new Promise((resolve) => (socket.onopen = resolve));
        const roundTrips: number[] = [];
        for (let i = 0; i < count; i++) {
          const sentAt = performance.now();
          await new Promise((resolve) => {
            socket.onmessage = resolve;
            socket.send(`echo ${i}`);
          });
          roundTrips.push(performance.now() - sentAt);
        }
        socket.close();
        return roundTrips;
      },
      [`ws://127.0.0.1:${port}`, messageCount] as const,
    ),
  );
  server.close();
  return percentile95(times);
}

/** Starts the app again for each run, so that it hasn't shown a chat before. */
async function timeOpening(backend: Backend) {
  const times: number[] = [];
  for (let i = 0; i < openingRuns; i++) {
    const time = await visit(1, async ({ page }) => {
      await page.addInitScript(watchPainted);
      await openAppAs(page, backend, 'ann', backend.url);
      await showChats(page);
      const row = page.getByText(longChat);
      await row.waitFor();
      await page.waitForTimeout(1500);
      return timeTap(row, '[role=article]', textsOf(backend).at(-1)!);
    });
    times.push(time);
  }
  return median(times);
}

function scrollUp(backend: Backend) {
  return visit(4, async ({ page, devTools }) => {
    await openChat(page, backend, 'ann');
    const first = page.getByRole('article').filter({ hasText: textsOf(backend)[0] });
    const scroll = {
      x: 195,
      y: 400,
      yDistance: scrollSpeed * 4,
      speed: scrollSpeed,
      gestureSourceType: 'mouse',
    } as const;
    const tasks: number[] = [];
    while ((await first.count()) === 0)
      tasks.push(await longestTask(page, () => devTools.send('Input.synthesizeScrollGesture', scroll)));
    return Math.max(...tasks);
  });
}

function typeWhileOthersWrite(backend: Backend) {
  return visit(4, async ({ page }) => {
    await openChat(page, backend, 'ann');
    let isTyping = true;
    const writeAsBen = async () => {
      for (let i = 0; isTyping; i++) {
        void backend.controls.sendMessage('ben', findChat(backend).id, `and another thing, ${i}`);
        await page.waitForTimeout(50);
      }
    };
    const writing = writeAsBen();
    const longest = await longestTask(page, () =>
      page
        .getByRole('textbox')
        .pressSequentially('a sentence that takes its time to be written down', { delay: 100 }),
    );
    isTyping = false;
    await writing;
    return longest;
  });
}
