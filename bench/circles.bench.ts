import { addPost } from '../backend/src/data/posts.ts';
import { type Backend, startBackend } from '../backend/src/server.ts';
import { openAppAs } from '../e2e/fixtures.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import { type Measurement, median } from './tools/figures.ts';
import { scrollPosts, timeOpening } from './tools/pageOfPosts.ts';

const runs = 5;
const scrolledPosts = 300;

/** Measures opening a circle's page and scrolling through its posts, on a processor four times slower. */
export async function measure(): Promise<Measurement[]> {
  const backend = await startBackend({ webRoot });
  addPosts(backend);
  const times: Awaited<ReturnType<typeof openCircle>>[] = [];
  for (let i = 0; i < runs; i++) times.push(await openCircle(backend));
  const cards = await scrollCircle(backend, 'cards');
  const grid = await scrollCircle(backend, 'grid');
  await backend.close();
  const medianOf = (of: keyof (typeof times)[number]) => median(times.map((time) => time[of]));
  return [
    {
      what: 'from the tap on a post’s circle to its header, with 100 ms per response',
      value: medianOf('header'),
      unit: 'ms',
      atMost: 200,
    },
    {
      what: 'from the tap on a post’s circle to its first post',
      value: medianOf('post'),
      unit: 'ms',
      atMost: 500,
    },
    { what: 'requests until the posts are shown', value: medianOf('requests'), unit: '', atMost: 5 },
    {
      what: `scrolling through ${scrolledPosts} posts as cards: longest task`,
      value: cards,
      unit: 'ms',
      atMost: 50,
    },
    {
      what: `scrolling through ${scrolledPosts} posts as a grid: longest task`,
      value: grid,
      unit: 'ms',
      atMost: 50,
    },
  ];
}

/** Adds more posts of all kinds than the benchmark scrolls through. */
function addPosts({ controls, data }: Backend) {
  const circle = controls.circle('street food');
  const samplePosts = data.posts.ofCircle(circle.id);
  for (let i = 0; data.posts.ofCircle(circle.id).length < scrolledPosts + 40; i++) {
    const { authorId, content, reactions, createdAt } = samplePosts[i % samplePosts.length]!;
    addPost(data, { circleId: circle.id, authorId, content, reactions, createdAt });
  }
}

const queries = [
  'getCircleById',
  'contentStatsForCircle',
  'postsSortingType',
  'sortedCirclePostsConnection',
  'viewCircle',
];

const openCircle = (backend: Backend) =>
  visit(4, async ({ page }) => {
    await openAppAs(page, backend, 'ann', `${backend.url}/p/photo00001`);
    const circle = page.getByRole('button', { name: 'street food' }).first();
    await circle.waitFor();
    // Wait until everything is rendered, and the code that the main page fetches after 5 seconds has loaded.
    await page.waitForTimeout(7000);
    for (const query of queries) backend.controls.planResponse(query, { delay: 100 });
    let requests = 0;
    page.context().on('request', (request) => (requests += Number(/"query"/.test(request.postData() ?? ''))));
    const times = await timeOpening(circle, 'street food');
    const requestsUntilShown = requests;
    await page.waitForTimeout(500);
    return { ...times, requests: requestsUntilShown };
  });

const scrollCircle = (backend: Backend, look: 'cards' | 'grid') =>
  visit(4, async (visited) => {
    const { page } = visited;
    await openAppAs(page, backend, 'ann', `${backend.url}/c/street%20food`);
    await page.getByRole('switch').first().waitFor();
    if (look === 'grid') await page.getByRole('button', { name: 'side by side' }).click();
    await page.waitForTimeout(3000);
    return scrollPosts(visited, scrolledPosts, look === 'grid' ? 2 : 1);
  });
