// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { addPosts, text } from '../../../../../backend/src/sample/posts.ts';
import { AnalyticsClient } from '../../../../core/analytics/AnalyticsClient';
import { overlays } from '../../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { loadPost } from '../../domain/loadPost';
import { PostPresenter } from './PostPresenter';

const { controls, data } = backend;

test.each([
  { shownIn: 'feed', events: 2, sheets: 1 },
  { shownIn: 'viewer', events: 2, sheets: 1 },
  { shownIn: 'circle', events: 1, sheets: 0 },
  { shownIn: 'page', events: 1, sheets: 0 },
] as const)(
  'a like of a post in "$shownIn" is tracked by $events events, and its share button opens $sheets sheets',
  async ({ shownIn, events, sheets }) => {
    await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
    const shortId = `in-a-${shownIn}`;
    addPosts(data, [{ shortId, author: 'ben', minutesAgo: 1, content: text('hello') }]);
    const { id } = data.posts.getByShortId(shortId)!;
    await loadPost(id);
    const log = vi.spyOn(locate(AnalyticsClient), 'log').mockClear();
    overlays.sheets.publish([]);
    const presenter = new PostPresenter(id, shownIn);
    presenter.like();
    presenter.share();
    // Both events are sent after the back end has responded.
    await vi.waitFor(() => {
      expect(log).toHaveBeenCalledWith('Post Liked', expect.objectContaining({ entity_id: id }));
      expect(log).toHaveBeenCalledWith('Post Shared', expect.anything());
    });
    expect(log.mock.calls.filter(([name]) => name === 'Post Liked')).toHaveLength(events);
    expect(overlays.sheets.value).toHaveLength(sheets);
  },
);
