import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { overlays } from '../../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { CircleDetailsPresenter } from './CircleDetailsPresenter';

const { controls } = backend;

test('a circle that can’t be read says why on its page, and comes at another try', async () => {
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

  controls.next('getCircleById', { refuse: 'Internal' });
  const late = open(controls.circle('street food').id);
  await vi.waitFor(() => expect(late.viewModel.problem).toBe('notLoaded'));
  late.loadAgain();
  await vi.waitFor(() => expect(late.posts.rows.value.status).toBe('loaded'));
  expect(late.viewModel.problem).toBeUndefined();
  expect(closePage).not.toHaveBeenCalled();
  expect(overlays.sheets.value).toEqual([]);
});
