import type { Page } from '@playwright/test';
import { addPost } from '../backend/src/data/posts.ts';
import { somePosts } from '../backend/src/features/posts/sample/somePosts.ts';
import { circleId } from '../backend/src/sample/circles.ts';
import { personId } from '../backend/src/sample/people.ts';
import { text } from '../backend/src/sample/posts.ts';
import { button, expect, openAppAs, test, waitOutDoubleTap } from './fixtures.ts';
import { likeSwitch } from './likeSwitch.ts';
import { swipeForward, waitForScrollEnd } from './swipeForward.ts';
import { darkestPixel, makePicturesWhite } from './whitePictures.ts';

test.use({ backendOptions: { scenario: somePosts } });

const feedTab = (page: Page) => page.getByRole('tab', { name: 'Home' });

test('a double tap likes a post without opening it, and a failed like is rolled back', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  const picture = page.getByRole('button', { name: 'picture' }).first();
  await expect(likeSwitch(page, 2).first()).toBeVisible();
  await picture.dblclick();
  await expect(likeSwitch(page, 3)).toBeChecked();
  await picture.dblclick();
  await page.getByRole('switch', { name: 'dislike' }).first().click();
  await expect(likeSwitch(page, 1)).toBeVisible();
  // Otherwise the planned failure could hit the dislike, which is still in flight.
  await expect.poll(() => backend.controls.requests.of('reactToPost').length).toBe(2);
  const refusedRequest = backend.controls.planResponse('reactToPost', { refuse: 'Internal', hold: true });
  await likeSwitch(page, 1).click();
  await expect(likeSwitch(page, 3)).toBeVisible();
  refusedRequest.release();
  await expect(likeSwitch(page, 1)).toBeVisible();
  await expect(feedTab(page)).toBeVisible();
});

test('the card of a white picture has no dark corners', async ({ page, backend }) => {
  await makePicturesWhite(page);
  await openAppAs(page, backend, 'ann');
  const { x, y } = (await page.getByRole('button', { name: 'picture' }).first().boundingBox())!;
  const darkestInCorner = () => darkestPixel(page, { x, y, width: 16, height: 16 });
  await expect.poll(darkestInCorner).toBeGreaterThan(250);
});

test('a poll vote shows at once, can be changed and is rolled back if it fails', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  const poll = page.getByRole('radiogroup', { name: 'saturday at the market' });
  await expect(poll).toBeVisible();
  await swipeForward(page);
  const [left, right] = [poll.getByRole('radio').first(), poll.getByRole('radio').last()];
  await left.dblclick();
  await expect(likeSwitch(page, 1)).toBeInViewport();
  expect(backend.controls.requests.of('voteInPoll')).toHaveLength(0);

  const refusedRequest = backend.controls.planResponse('voteInPoll', { refuse: 'Internal', hold: true });
  await left.click();
  await expect(left).toHaveAccessibleName(/80%/);
  refusedRequest.release();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(left).not.toBeChecked();

  await left.click();
  await expect(right).toHaveAccessibleName(/20%/);
  await right.click();
  await expect(right).toHaveAccessibleName(/40%/);
  await expect(page.getByText('5 votes')).toBeVisible();

  // In landscape, the pictures are next to the question. Below it, there would be almost no height left for them.
  await page.setViewportSize({ width: 740, height: 360 });
  await expect.poll(async () => (await left.boundingBox())?.height).toBeGreaterThan(60);
});

test('following an author on one post updates all their posts', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  const followButton = page.getByRole('button', { name: 'follow' });
  backend.controls.planResponse('changeFollowStatus', { refuse: 'Internal' });
  await followButton.first().click();
  await page.getByRole('button', { name: 'okay' }).click();
  await followButton.first().click();
  await expect(followButton).toHaveCount(0);
  await swipeForward(page);
  await swipeForward(page);
  await expect(followButton).toHaveCount(0);
});

test('tapping the Home tab scrolls to the first post, and tapping it again loads new ones', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  const firstPost = page.getByText('second bowl. no regrets');
  await expect(firstPost).toBeInViewport();
  await swipeForward(page);
  await swipeForward(page);
  await expect(firstPost).not.toBeInViewport();
  const countFeedRequests = () => backend.controls.requests.of('getFeed').length;
  const requestCount = countFeedRequests();
  await feedTab(page).click();
  await expect(firstPost).toBeInViewport();
  expect(countFeedRequests()).toBe(requestCount);
  addPost(backend.data, {
    authorId: personId('ben'),
    circleId: circleId('street food'),
    content: text('third bowl. some regrets'),
  });
  const feedRequest = backend.controls.planResponse('getFeed', { hold: true });
  await feedTab(page).dblclick();
  await expect.poll(countFeedRequests).toBe(requestCount + 1);
  feedRequest.release();
  await expect(page.getByText('third bowl. some regrets')).toBeInViewport();
  expect(countFeedRequests()).toBe(requestCount + 1);
});

test('the keyboard moves the feed by one post, also before the first click', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  const firstPost = page.getByText('second bowl. no regrets');
  await expect(firstPost).toBeInViewport();
  for (const [forward, back] of [
    ['PageDown', 'PageUp'],
    ['ArrowDown', 'ArrowUp'],
    ['Space', 'PageUp'],
  ] as const) {
    await page.keyboard.press(forward);
    await expect(firstPost).not.toBeInViewport();
    await page.keyboard.press(back);
    await expect(firstPost).toBeInViewport({ ratio: 1 });
  }
});

/** Also waits for the end of the scroll: Chromium ignores a key that is pressed shortly before. */
async function pressScrollKey(page: Page, key: string) {
  const scrollEnd = page.evaluate(waitForScrollEnd);
  await page.keyboard.press(key);
  await scrollEnd;
}

test('after "see more", the keyboard scrolls the text, not the feed', async ({ page, backend }) => {
  addPost(backend.data, {
    authorId: personId('ben'),
    circleId: circleId('street food'),
    content: text('soup '.repeat(1000)),
  });
  await openAppAs(page, backend, 'ann');
  await button(page, 'see more').first().click();
  const words = page.getByText(/^soup soup/).first();
  for (const clicksText of [false, true]) {
    if (clicksText) await page.mouse.click(195, 400);
    const { y } = (await words.boundingBox())!;
    await pressScrollKey(page, 'Space');
    expect((await words.boundingBox())!.y).toBeLessThan(y - 200);
    await expect(button(page, 'see less')).toBeInViewport();
  }
});

test('after a long text was read to its end, the keyboard moves the feed on and back', async ({
  page,
  backend,
}) => {
  addPost(backend.data, {
    authorId: personId('ben'),
    circleId: circleId('street food'),
    content: text('soup '.repeat(1000)),
  });
  await openAppAs(page, backend, 'ann');
  await button(page, 'see more').first().click();
  await pressScrollKey(page, 'End');
  await pressScrollKey(page, 'PageDown');
  await expect(button(page, 'see less')).not.toBeInViewport();
  await pressScrollKey(page, 'PageUp');
  await expect(button(page, 'see less')).toBeInViewport();
});

test('with reduced motion, a key moves the feed to the next post at once', async ({ page, backend }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await openAppAs(page, backend, 'ann');
  await expect(page.getByText('second bowl. no regrets')).toBeInViewport();
  await page.evaluate(() => {
    const noteFirstStep = ({ target }: Event) => {
      const { scrollTop, clientHeight } = target as Element;
      document.body.dataset['firstStep'] ??= String(scrollTop / clientHeight);
    };
    addEventListener('scroll', noteFirstStep, { capture: true });
  });
  await page.keyboard.press('PageDown');
  await expect(page.locator('body')).toHaveAttribute('data-first-step', '1');
});

test('if a page opens while the feed is scrolling, the feed shows one whole post after going back', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  const findVisibleBookmarkTop = () =>
    page
      .getByRole('switch', { name: 'save' })
      .evaluateAll((all) =>
        all
          .map((bookmark) => bookmark.getBoundingClientRect().top)
          .find((top) => top > 0 && top < innerHeight),
      );
  await expect.poll(findVisibleBookmarkTop).toBeDefined();
  const position = await findVisibleBookmarkTop();
  await swipeForward(page, 4);
  await button(page, '@ann').evaluate((profileButton: HTMLElement) => {
    document.addEventListener('scroll', () => profileButton.click(), { capture: true, once: true });
  });
  await page.mouse.wheel(0, 500);
  await expect(page.getByRole('button', { name: 'Edit profile' })).toBeVisible();
  await waitOutDoubleTap(page);
  await button(page, 'back').click();
  await expect.poll(findVisibleBookmarkTop).toBe(position);
});

test('a feed that failed to load can be retried, and an empty feed shows a notice', async ({
  page,
  backend,
}) => {
  const removePosts = ({ getFeed }: { getFeed: { edges: unknown[] } }) => void (getFeed.edges = []);
  backend.controls.planResponse('getFeed', { refuse: 'Internal' });
  await openAppAs(page, backend, 'ann');
  backend.controls.planResponse('getFeed', {
    change: (answer) => removePosts(answer as Parameters<typeof removePosts>[0]),
  });
  await page.getByRole('button', { name: 'try again' }).click();
  await expect(page.getByText('no posts yet!')).toBeVisible();
  await page.getByRole('button', { name: 'refresh' }).click();
  await expect(page.getByTestId('post').first()).toBeInViewport();
});

/** Browsers block sound before the first tap. This simulates it, because Playwright's calls count as taps. */
function blockSound() {
  let wasTapped = false;
  addEventListener('click', () => (wasTapped = true), true);
  const { play } = HTMLMediaElement.prototype;
  HTMLMediaElement.prototype.play = function () {
    if (this.muted || wasTapped) return play.call(this);
    return Promise.reject(new DOMException('play() needs a tap', 'NotAllowedError'));
  };
}

test('videos start muted if the browser blocks sound, and unmuting one unmutes all', async ({
  page,
  backend,
}) => {
  await page.addInitScript(blockSound);
  await openAppAs(page, backend, 'ann');
  const findPlayingVideos = () =>
    page
      .locator('video')
      .evaluateAll((all: HTMLVideoElement[]) => all.flatMap(({ paused, muted }) => (paused ? [] : [muted])));
  await expect(page.getByText('second bowl')).toBeInViewport();
  await swipeForward(page, 2);
  await expect.poll(findPlayingVideos).toEqual([true]);
  await page.getByRole('button', { name: 'unmute' }).first().click();
  await expect.poll(findPlayingVideos).toEqual([false]);
  await swipeForward(page);
  await expect.poll(findPlayingVideos).toEqual([]);
  await swipeForward(page, 3);
  await expect.poll(findPlayingVideos).toEqual([false]);
});

test('a feed whose end was reached offline loads more posts when the connection is back', async ({
  page,
  backend,
  context,
}) => {
  await openAppAs(page, backend, 'ann');
  await expect(page.getByText('second bowl')).toBeInViewport();
  await context.setOffline(true);
  const loadingIndicator = page.getByRole('progressbar', { name: 'loading' });
  await expect(async () => {
    await swipeForward(page);
    await expect(loadingIndicator).toBeInViewport({ timeout: 1 });
  }).toPass();
  await context.setOffline(false);
  await expect(loadingIndicator).not.toBeInViewport();
  await swipeForward(page);
  // A slow browser may send one more request before it has measured the new posts.
  expect(backend.controls.requests.of('getFeed').length).toBeLessThan(4);
});
