import { backend } from '../../../../../tools/testBackend';
import type { ReactElement } from 'react';
import { expect, test, vi } from 'vitest';
import { addPosts, postId, text } from '../../../../../backend/src/sample/posts.ts';
import { overlays } from '../../../../core/overlays/overlays';
import { delay } from '../../../../core/delay';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { PostStore } from '../../../posts/domain/PostStore';
import { CircleDetailsPresenter } from './CircleDetailsPresenter';

const { controls, data } = backend;

test('the page of a circle that fails to load shows the reason, and a retry loads the circle', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const closePage = vi.fn();
  const open = (circleId: string) => {
    const presenter = new CircleDetailsPresenter(circleId, closePage);
    presenter.onPageFocus();
    return presenter;
  };
  const deletedPage = open(crypto.randomUUID());
  await vi.waitFor(() => expect(deletedPage.viewModel.problem).toBe('gone'));

  controls.planResponse('getCircleById', { refuse: 'Internal' });
  const failedPage = open(controls.circle('street food').id);
  await vi.waitFor(() => expect(failedPage.viewModel.problem).toBe('notLoaded'));
  failedPage.retry();
  await vi.waitFor(() => expect(failedPage.posts.rows.value.status).toBe('loaded'));
  expect(failedPage.viewModel.problem).toBeUndefined();
  expect(closePage).not.toHaveBeenCalled();
  expect(overlays.sheets.value).toEqual([]);
});

test('posts that are selected while others are being deleted stay selected', async () => {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const names = ['hottubs001', 'hottubs002'];
  addPosts(
    data,
    names.map((shortId) => ({ shortId, author: 'ann', minutesAgo: 1, content: text('hot tubs') })),
  );
  const [first = '', second = ''] = names.map(postId);
  await locate(PostStore).load(first);
  const { selection, deleteSelected } = new CircleDetailsPresenter(
    controls.circle('street food').id,
    vi.fn(),
  );
  selection.toggle(first);
  const heldRequest = controls.planResponse('deletePosts', { hold: true });
  const deletion = deleteSelected();
  const [dialog] = overlays.sheets.value;
  const { props } = dialog!.content as ReactElement<{
    primary: { onTap: () => Promise<unknown> };
    secondary: { onTap: () => void };
  }>;
  void props.primary.onTap();
  await heldRequest.arrived;
  props.secondary.onTap();
  dialog!.onRemoved();
  await delay(0);
  selection.toggle(second);
  heldRequest.release();
  await deletion;
  expect(selection.value).toEqual([second]);
});
