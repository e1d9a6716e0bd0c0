import type { Page } from '@playwright/test';
import { choosePictures, createPictures } from './choosePictures.ts';
import { button, expect, heading, openAppAs, switchOnFeature, test } from './fixtures.ts';

/** Fills in the form for a new circle named "tea time" and saves it. */
async function fillInAndSaveCircle(page: Page) {
  await page.getByRole('textbox').first().fill('tea time');
  await page.getByRole('textbox').last().fill('all about tea');
  await button(page, 'pick a group').click();
  await button(page, 'food').click();
  await button(page, 'next').click();
  await button(page, 'save').click();
}

test('a new circle is created only once, despite a taken name, double taps and reloads', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  await openAppAs(page, backend, 'ben');
  await button(page, 'menu').click();
  await button(page, 'new circle').click();
  const [name, description] = [page.getByRole('textbox').first(), page.getByRole('textbox').last()];
  await name.fill('Street Food');
  await description.fill('all about tea');
  await expect(button(page, 'next')).toBeDisabled();
  await button(page, 'pick a group').click();
  await button(page, 'food').click();
  await choosePictures(button(page, 'change the cover'), 1);
  const optionsRequest = controls.planResponse('defaultCircleConfigOptions', { hold: true });
  await button(page, 'next').click();
  await optionsRequest.arrived;
  await expect(heading(page, 'circle config')).toBeVisible();
  await expect(button(page, 'save')).toHaveCount(0);
  optionsRequest.release();
  await page.getByRole('switch', { name: 'Links' }).click();
  await button(page, 'save').click();
  await expect(page.getByText('circle name already taken')).toBeVisible();
  await button(page, 'okay').click();

  // The form is restored after a reload.
  await page.goto('/');
  await button(page, 'menu').click();
  await button(page, 'new circle').click();
  await expect(description).toHaveValue('all about tea');
  await name.fill('tea time');
  // The second click of a double click hits the next page's button. It must be ignored.
  await button(page, 'next').click();
  await button(page, 'save').dispatchEvent('click', { detail: 2 });
  await expect(page.getByRole('switch', { name: 'Links' })).not.toBeChecked();
  const heldRequest = controls.planResponse('createCircle', { hold: true });
  await button(page, 'save').dblclick();
  await heldRequest.arrived;
  // After a reload during the request, the user chooses another cover and sends the circle again.
  await page.goto('/');
  heldRequest.release();
  await expect.poll(() => data.circles.values().some(({ name }) => name === 'tea time')).toBe(true);
  await button(page, 'menu').click();
  await button(page, 'new circle').click();
  const newCover = createPictures(2)[1]!;
  await choosePictures(button(page, 'change the cover'), [newCover]);
  await button(page, 'next').click();
  await button(page, 'save').click();
  await expect(heading(page, 'congrats!')).toBeVisible();
  // Going back leads to the new circle, not to the form.
  await page.goBack();
  await expect(heading(page, 'tea time')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('tea time').filter({ visible: true }).first()).toBeVisible();
  expect(controls.requests.of('createCircle')).toHaveLength(3);
  const { disabledOptions, coverImageFile } = controls.circle('tea time');
  const storedCover = await (await page.request.get(backend.url + coverImageFile)).body();
  expect([[...disabledOptions], storedCover.length]).toEqual([['LinkPosts'], newCover.buffer.length]);
});

test('the pictures of a new circle are visible before their stored copies have loaded', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ben');
  await button(page, 'menu').click();
  await button(page, 'new circle').click();
  await choosePictures(button(page, 'change the cover'), 1);
  await button(page, 'circle avatar').click();
  await choosePictures(button(page, 'upload circle picture'), 1);
  await page.route('**/media/files/**', () => {});
  await fillInAndSaveCircle(page);
  await expect(heading(page, 'congrats!')).toBeVisible();
  await page.goBack();
  await expect(heading(page, 'tea time')).toBeVisible();
  // The avatar, and the cover with its blurred copy.
  await expect(page.locator('img[src^="blob:"]').filter({ visible: true })).toHaveCount(3);
});

test('a circle gets its corrected name if the user went back to change it and then used the forward button', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ben');
  await button(page, 'menu').click();
  await button(page, 'new circle').click();
  const name = page.getByRole('textbox').first();
  await name.fill('tee time');
  await page.getByRole('textbox').last().fill('all about tea');
  await button(page, 'pick a group').click();
  await button(page, 'food').click();
  await button(page, 'next').click();
  await expect(button(page, 'save')).toBeVisible();
  await page.goBack();
  await name.fill('tea time');
  await page.goForward();
  await button(page, 'next').click();
  await button(page, 'save').click();
  await expect(heading(page, 'congrats!')).toBeVisible();
  expect(backend.controls.circle('tea time').members.size).toBe(1);
});

test('the form for a new circle can be opened and filled in with the keyboard alone', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ben');
  await button(page, 'menu').press('Enter');
  await button(page, 'new circle').press('Enter');
  await expect(heading(page, 'create a new circle')).toBeVisible();
  // `last()`, because the side menu is still open below the page.
  for (const name of ['back', 'circle avatar', 'change the cover']) {
    await page.keyboard.press('Tab');
    await expect(button(page, name).last()).toBeFocused();
  }
  await page.keyboard.press('Tab');
  await page.keyboard.type('tea time');
  await expect(page.getByRole('textbox').first()).toHaveValue('tea time');
});

test('a contact is invited to a new circle only once, even after a lost response', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ben');
  await button(page, 'menu').click();
  await button(page, 'new circle').click();
  await fillInAndSaveCircle(page);
  await button(page, 'contact access').click();
  await page.getByRole('textbox').fill('grand');
  await expect(button(page, 'send')).toHaveCount(1);
  // The outcome is unknown, so the retry has the same request id.
  backend.controls.planResponse('notifyContact', { loseResponse: true });
  await button(page, 'send').click();
  await button(page, 'okay').click();
  await button(page, 'send').dblclick();
  await expect(button(page, 'sent')).toBeVisible();
  const requests = backend.controls.requests.of('notifyContact');
  expect(requests.map(({ variables }) => variables.notifyType)).toEqual(['INVITE_CIRCLE', 'INVITE_CIRCLE']);
  expect(requests[0]!.requestId).toBeTruthy();
  expect(requests[1]!.requestId).toBe(requests[0]!.requestId);
});

test('a circle created while posting receives the post', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ben');
  await button(page, 'add a post').click();
  await page.getByRole('tab', { name: 'thought' }).click();
  await page.getByRole('textbox').fill('first leaves');
  await button(page, 'send').click();
  await button(page, 'new circle').click();
  const { data, controls } = backend;
  const heldRequest = controls.planResponse('createCircle', { hold: true });
  await fillInAndSaveCircle(page);
  await heldRequest.arrived;
  // The form is locked while the request is in flight: a change would create a second circle.
  await page.goBack();
  await expect(heading(page, 'create a new circle')).toBeVisible();
  await expect(page.getByRole('textbox')).toHaveCount(0);
  heldRequest.release();
  await button(page, 'awesome').click();
  await expect
    .poll(() => data.posts.ofCircle(controls.circle('tea time').id).map(({ content }) => content))
    .toMatchObject([{ text: 'first leaves' }]);
});

test('after creating a circle, the director sees the seeds tutorial, then the page to invite others', async ({
  page,
  backend,
}) => {
  await switchOnFeature(page, 'seedsTutorialAfterCircleCreation');
  await openAppAs(page, backend, 'ben');
  await button(page, 'menu').click();
  await button(page, 'new circle').click();
  await fillInAndSaveCircle(page);
  await expect(heading(page, 'use seeds to help run your community')).toBeVisible();
  await expect(button(page, 'back')).toBeHidden();
  await button(page, 'continue').click();
  await expect(heading(page, 'congrats!')).toBeVisible();
});
