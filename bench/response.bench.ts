import { startBackend } from '../backend/src/server.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import { enterLive } from './tools/enterLive.ts';
import { type Measurement, median } from './tools/figures.ts';
import { longestTask } from './tools/longestTask.ts';

const runs = 5;

/** Objects that are as large as posts and have as many fields. */
const filler = Array.from({ length: 800 }, (_, i) => ({
  id: `post-${i}`,
  title: `what happened on day ${i}`,
  text: 'and then it went on and on, as such things do '.repeat(6),
  createdAt: new Date(i * 1e9).toISOString(),
  author: { id: `person-${i}`, username: `somebody${i}`, isVerified: i % 2 === 0 },
  circle: { id: `circle-${i}`, name: 'a circle', membersCount: i },
  votes: { up: i, down: 3 },
  tags: ['one', 'two', 'three'],
}));

/**
 * Measures how long a large response blocks an idle page. For this, it enlarges the response with unread chats, which
 * the app requests again after a lost connection.
 */
export async function measure(): Promise<Measurement[]> {
  const backend = await startBackend({ webRoot });
  const measureOnce = () =>
    visit(4, async ({ page }) => {
      await enterLive(page, backend, 'ann');
      const heldRequest = backend.controls.planResponse('unreadChats', {
        hold: true,
        change: (data) => Object.assign(data, { filler }),
      });
      backend.controls.cutWebsockets();
      await heldRequest.arrived;
      await page.waitForTimeout(1000);
      const receiveResponse = async () => {
        const requestFinished = page.waitForEvent('requestfinished', (request) =>
          Boolean(request.postData()?.includes('unreadChats')),
        );
        heldRequest.release();
        await requestFinished;
        await page.waitForTimeout(1000);
      };
      return longestTask(page, receiveResponse, 'HandlePostMessage');
    });
  const times: number[] = [];
  for (let run = 0; run < runs; run++) times.push(await measureOnce());
  await backend.close();
  const size = Math.round(JSON.stringify(filler).length / 1000);
  return [
    {
      what: `receiving a response of ${size} KB: longest task`,
      value: median(times),
      unit: 'ms',
      atMost: 10,
    },
  ];
}
