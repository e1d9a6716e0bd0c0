import type { Page } from '@playwright/test';
import { town } from '../backend/src/sample/town.ts';
import { choosePictures } from './choosePictures.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';

const openComposer = (page: Page) => button(page, 'add a post').click();
const choosePostType = (page: Page, kind: string) =>
  page.getByRole('tab', { name: kind, exact: true }).click();
const thoughtField = (page: Page) => page.getByRole('textbox', { name: 'what’s on your mind? 🤔' });

test('a thought that failed to post survives a reload and is posted once', async ({ page, backend }) => {
  const { controls, data } = backend;
  const refusedRequest = controls.planResponse('createPost', { refuse: 'Internal' });
  await openAppAs(page, backend, 'ann');
  const postThought = async () => {
    await button(page, 'send').click();
    await page.getByText('My profile').dblclick();
    await expect(thoughtField(page)).toBeHidden();
  };
  await openComposer(page);
  await choosePostType(page, 'thought');
  await button(page, 'send').click();
  await thoughtField(page).fill('  hello  ');
  await postThought();
  await refusedRequest.arrived;

  await page.reload();
  await openComposer(page);
  await expect(thoughtField(page)).toHaveValue('  hello  ');
  await postThought();
  await expect
    .poll(() => data.posts.all.map(({ content, circleId }) => ({ content, circleId })))
    .toEqual([{ content: { type: 'TEXT', text: 'hello', more: '', color: 'blue' }, circleId: '' }]);
  await openComposer(page);
  await choosePostType(page, 'thought');
  await expect(thoughtField(page)).toHaveValue('');
});

test('going back asks for confirmation only if a text would be lost', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  await openComposer(page);
  await choosePostType(page, 'thought');
  await page.goBack();
  await expect(thoughtField(page)).toBeHidden();

  await openComposer(page);
  await choosePostType(page, 'thought');
  await thoughtField(page).fill('not yet');
  const readHistoryEntry = () => page.evaluate(() => JSON.stringify(history.state));
  const composerEntry = await readHistoryEntry();
  await page.goBack();
  await expect(page.getByText('discard changes')).toBeVisible();
  // `goBack` works again only after the app has moved the browser forward to the composer's history entry.
  await expect.poll(readHistoryEntry).toBe(composerEntry);
  await page.goBack();
  await expect(page.getByText('discard changes')).toBeHidden();
  await expect(thoughtField(page)).toHaveValue('not yet');
  await button(page, 'back').click();
  await button(page, 'yes, discard').click();
  await expect(thoughtField(page)).toBeHidden();
  await openComposer(page);
  await choosePostType(page, 'thought');
  await expect(thoughtField(page)).toHaveValue('');
});

test('the caption of a photo survives choosing another photo and a reload', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  await openComposer(page);
  await button(page, 'take a picture').click();
  const captionField = page.getByRole('textbox', { name: 'add your thoughts here 🤔' });
  await captionField.fill('my\nphoto\nof\nsoup');
  const hiddenHeight = await captionField.evaluate(
    ({ scrollHeight, clientHeight }) => scrollHeight - clientHeight,
  );
  expect(hiddenHeight, 'the field is as high as its text').toBe(0);
  await captionField.fill('my photo');
  await button(page, 'choose another').click();
  await button(page, 'photo pizza.webp').click();
  await expect(captionField).toHaveValue('my photo');
  await page.reload();
  await openComposer(page);
  await expect(captionField).toHaveValue('my photo');
  await button(page, 'post').click();
  await page.getByText('My profile').click();
  await expect.poll(() => backend.data.posts.all.at(-1)?.content).toMatchObject({ text: 'my photo' });
  await expect(captionField).toBeHidden();
});

test('after posting a picture, the browser’s back button leaves the feed and opens no closed page', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  await openComposer(page);
  await button(page, 'take a picture').click();
  await button(page, 'post').click();
  await page.getByText('My profile').click();
  await expect.poll(() => backend.data.posts.all).toHaveLength(1);
  await expect(page.getByText('My profile')).toBeHidden();
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('a poll needs two pictures and can only be posted where polls are allowed', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  controls.circle('street food').disabledOptions.add('PollPosts');
  await openAppAs(page, backend, 'ben');
  await openComposer(page);
  await choosePostType(page, 'poll');
  await page.getByRole('textbox').fill('soup or soup?');
  await choosePictures(button(page, 'left answer: add a picture'), 1);
  await button(page, 'send').click();
  await choosePictures(button(page, 'right answer: add a picture'), 1);
  await button(page, 'send').click();
  await page.getByText('street food').last().click();
  await expect(page.getByText('posting poll disabled')).toBeVisible();
  await button(page, 'close').last().click();
  await page.getByText('My profile').click();
  await expect
    .poll(() => data.posts.all.at(-1)?.content)
    .toMatchObject({
      question: 'soup or soup?',
      answers: [{ anonymousVotes: 0 }, { anonymousVotes: 0 }],
    });
});

test.describe('with many circles', () => {
  test.use({ backendOptions: { scenario: town } });

  test('the choice of circles starts with the last used one and has no duplicates', async ({
    page,
    backend,
  }) => {
    await openAppAs(page, backend, 'ann');
    await openComposer(page);
    await choosePostType(page, 'thought');
    await thoughtField(page).fill('hello');
    await button(page, 'send').click();
    const circles = page.getByRole('button', { name: /members? • joined/ });
    await expect(circles).toHaveCount(5);
    await expect(circles.first()).toHaveAccessibleName(/Recent|balcony gardens/);
    await button(page, 'See more').click();
    await expect(button(page, 'See more')).toBeHidden();
    const names = await circles.allTextContents();
    expect(new Set(names).size).toBe(names.length);
    expect(names.length).toBeGreaterThan(5);

    await page.getByRole('textbox', { name: 'Search for a community' }).pressSequentially('puns');
    await expect(circles).toHaveText([/bad puns/]);
    const searches = backend.controls.requests
      .of('getRecommendedCircles')
      .filter(({ variables }) => (variables['input'] as { search: string }).search !== '');
    expect(searches).toHaveLength(1);
  });
});
