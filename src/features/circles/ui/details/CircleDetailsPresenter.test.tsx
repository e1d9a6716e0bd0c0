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
    presenter.cameToFront();
    return presenter;
  };
  const gone = open(crypto.randomUUID());
  await vi.waitFor(() => expect(gone.viewModel.problem).toBe('gone'));

  controls.planResponse('getCircleById', { refuse: 'Internal' });
  const late = open(controls.circle('street food').id);
  await vi.waitFor(() => expect(late.viewModel.problem).toBe('notLoaded'));
  late.loadAgain();
  await vi.waitFor(() => expect(late.posts.rows.value.status).toBe('loaded'));
  expect(late.viewModel.problem).toBeUndefined();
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
  const slow = controls.planResponse('deletePosts', { hold: true });
  const deleting = deleteSelected();
  const [question] = overlays.sheets.value;
  const { props } = question!.content as ReactElement<{
    primary: { onTap: () => Promise<unknown> };
    secondary: { onTap: () => void };
  }>;
  void props.primary.onTap();
  await slow.arrived;
  props.secondary.onTap();
  question!.removed();
  await delay(0);
  selection.toggle(second);
  slow.release();
  await deleting;
  expect(selection.value).toEqual([second]);
});
