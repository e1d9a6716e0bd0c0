// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { PostUploadQueue } from '../../posts/domain/PostUploadQueue';
import { HomeFeedPresenter } from './HomeFeedPresenter';

test('an empty feed shows the post that the user has just published', async () => {
  await locate(AuthTokenStore).saveAuthTokens(backend.controls.signIn('ann'));
  const presenter = new HomeFeedPresenter();
  presenter.start();
  const { rows } = presenter.feed;
  await vi.waitFor(() => expect(rows.value.status).toBe('loaded'));
  expect(rows.value.list.items).toEqual([]);
  locate(PostUploadQueue).enqueue({
    requestId: 'first',
    circleId: '',
    content: { type: 'TEXT', text: 'hello', color: 'blue' },
  });
  await vi.waitFor(() => expect(rows.value.list.items).toHaveLength(1));
});
