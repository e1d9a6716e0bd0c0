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

const sends = 100;
const openings = 5;
/** Scroll speed of a steadily turned mouse wheel, in points per second. */
const steady = 5000;

/** Two people who talk, and a chat of 5,000 messages. */
export async function measure(): Promise<Measurement[]> {
  const backend = await startBackend({ webRoot });
  const [delivered, echoed] = [await timeDelivery(backend), await timeEcho()];
  const opened = await timeOpening(backend);
  const scrolled = await scrollUp(backend);
  const typed = await typeWhileOthersWrite(backend);
  await backend.close();
  return [
    {
      what: 'from "send" to the other user’s screen, 95th percentile, full speed',
      value: delivered,
      unit: 'ms',
      atMost: echoed + 30,
      basis: 'bare websocket + 30',
    },
    {
      what: 'from the tap on a chat of 5,000 messages to its newest message, full speed',
      value: opened,
      unit: 'ms',
      atMost: 100,
    },
    {
      what: 'scrolling up to the first of 5,000 messages: longest task',
      value: scrolled,
      unit: 'ms',
      atMost: 50,
    },
    { what: 'typing while 20 messages a second arrive: longest task', value: typed, unit: 'ms', atMost: 50 },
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

const nearlyWorst = (values: readonly number[]) =>
  values.toSorted((a, b) => a - b)[Math.ceil(values.length * 0.95) - 1]!;

function timeDelivery(backend: Backend) {
  return visit(1, ({ page: ann }) =>
    visit(1, async ({ page: ben }) => {
      await Promise.all([ann, ben].map((page) => page.addInitScript(watchPainted)));
      await openChat(ann, backend, 'ann');
      await openChat(ben, backend, 'ben');
      const times: number[] = [];
      for (let i = 0; i < sends; i++) {
        const text = `delivery ${i}.`;
        const shown = ben.evaluate((awaited) => window.paintedAt('[role=article]', awaited), text);
        await ann.getByRole('textbox').fill(text);
        await ann.getByRole('button', { name: 'send' }).click();
        times.push((await shown) - (await ann.evaluate(() => window.tappedAt)));
      }
      return nearlyWorst(times);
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
        const taken: number[] = [];
        for (let i = 0; i < count; i++) {
          const sentAt = performance.now();
          await new Promise((resolve) => {
            socket.onmessage = resolve;
            socket.send(`echo ${i}`);
          });
          taken.push(performance.now() - sentAt);
        }
        socket.close();
        return taken;
      },
      [`ws://127.0.0.1:${port}`, sends] as const,
    ),
  );
  server.close();
  return nearlyWorst(times);
}

/** Starts the app again for each run, so that it hasn't shown a chat before. */
async function timeOpening(backend: Backend) {
  const times: number[] = [];
  for (let i = 0; i < openings; i++) {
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
      yDistance: steady * 4,
      speed: steady,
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
    const others = async () => {
      for (let i = 0; isTyping; i++) {
        void backend.controls.sendMessage('ben', findChat(backend).id, `and another thing, ${i}`);
        await page.waitForTimeout(50);
      }
    };
    const writing = others();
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
