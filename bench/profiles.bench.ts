import { type Backend, startBackend } from '../backend/src/server.ts';
import { openAppAs } from '../e2e/fixtures.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import { type Measurement, median } from './tools/figures.ts';
import { scrollPosts, timeOpening } from './tools/pageOfPosts.ts';

const runs = 5;
const scrolledPosts = 300;

/** Measures opening another user's profile and scrolling through its posts, on a processor four times slower. */
export async function measure(): Promise<Measurement[]> {
  const backend = await startBackend({ webRoot });
  const times: Awaited<ReturnType<typeof openBen>>[] = [];
  for (let i = 0; i < runs; i++) times.push(await openBen(backend));
  const longest = await scrollMarlow(backend);
  await backend.close();
  return [
    {
      what: 'from the tap on a name to the header, with 100 ms per response',
      value: median(times.map(({ header }) => header)),
      unit: 'ms',
      atMost: 300,
    },
    {
      what: 'from the tap on a name to the first post',
      value: median(times.map(({ post }) => post)),
      unit: 'ms',
      atMost: 400,
    },
    {
      what: `scrolling steadily through ${scrolledPosts} posts: longest task`,
      value: longest,
      unit: 'ms',
      atMost: 50,
    },
  ];
}

const queries = ['user', 'contentStatsForProfile', 'getUserContentCounters', 'getUserPosts'];

const openBen = (backend: Backend) =>
  visit(4, async ({ page }) => {
    await openAppAs(page, backend, 'ann', `${backend.url}/p/photo00001`);
    const author = page.getByRole('button', { name: 'ben' }).first();
    await author.waitFor();
    // Wait until everything is rendered, and the code that the main page fetches after 5 seconds has loaded.
    await page.waitForTimeout(7000);
    for (const query of queries) backend.controls.planResponse(query, { delay: 100 });
    const times = await timeOpening(author, 'Ben Osei');
    await page.waitForTimeout(500);
    return times;
  });

const scrollMarlow = (backend: Backend) =>
  visit(4, async (visited) => {
    const { page } = visited;
    await openAppAs(page, backend, 'ann', `${backend.url}/u/marlow`);
    await page.getByRole('tab', { name: 'Posts' }).waitFor();
    await page.waitForTimeout(4000);
    return scrollPosts(visited, scrolledPosts, 1);
  });
