import { backend } from '../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { addCircle } from '../../backend/src/data/circles.ts';
import { viewedCircles } from '../../backend/src/features/circles/viewingCircles.ts';
import { addReport, reportsOf } from '../../backend/src/features/reports/storedReports.ts';
import { addPosts, postId, text } from '../../backend/src/sample/posts.ts';
import { openPage } from '../core/navigation/navigation';
import { AuthTokenStore } from '../core/session/AuthTokenStore';
import { locate } from '../dependency_injection/locator';
import { savedWords } from './circles/domain/blacklistedWords';
import { RecentCirclesPresenter } from './circles/ui/RecentCirclesPresenter';
import { BlacklistedWordsPresenter } from './circles/ui/words/BlacklistedWordsPresenter';
import { reportResolutions } from './reports/domain/reviewReports';
import { CircleReportsPresenter } from './reports/ui/review/CircleReportsPresenter';

vi.mock('../core/navigation/navigation', { spy: true });

const { controls, data } = backend;
const circle = controls.circle('street food');
const ann = controls.person('ann').id;
const indexes = Array.from({ length: 45 }, (_, i) => i);

beforeEach(async () => {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  // Each opened page closes at once and returns true.
  vi.mocked(openPage).mockResolvedValue(true);
});

interface LongList {
  items: () => readonly unknown[];
  loadMore: () => Promise<unknown>;
  /** Removes one of the last rows, as a user does by opening it. */
  removeRow: () => unknown;
}

const lists: Record<string, () => LongList> = {
  reports: () => {
    addPosts(data, [{ shortId: 'hottubs001', author: 'ben', minutesAgo: 1, content: text('hot tubs') }]);
    for (const i of indexes)
      addReport(data, {
        ...{ circleId: circle.id, reporterId: controls.person('ben').id, reason: 'SPAM' },
        ...{ entity: 'POST', entityId: postId('hottubs001'), description: String(i) },
      });
    const presenter = new CircleReportsPresenter(circle.id);
    const items = () => presenter.viewModel.reports.list.items;
    presenter.start();
    const removeRow = () => {
      const report = items()[30]!;
      const at = data.now();
      reportsOf(data).find(({ id }) => id === report.id)!.resolution = { moderatorId: ann, at };
      reportResolutions.report();
    };
    return { items, loadMore: presenter.loadMore, removeRow };
  },
  'blacklisted words': () => {
    for (const i of indexes) circle.blacklistedWords.add(`word ${i}`);
    const presenter = new BlacklistedWordsPresenter(circle.id);
    const items = () => presenter.words.state.value.list.items;
    presenter.start();
    const removeRow = () => {
      circle.blacklistedWords.delete(items()[30]!);
      savedWords.report();
    };
    return { items, loadMore: presenter.words.loadNextPage, removeRow };
  },
  'recent circles': () => {
    const viewed = new Set(indexes.map((i) => addCircle(data, { name: `circle ${i}` }).id));
    viewedCircles(data).set(ann, viewed);
    const presenter = new RecentCirclesPresenter();
    const items = () => presenter.viewModel.circles.list.items;
    const removeRow = () => {
      const id = items()[30]!;
      viewed.delete(id);
      return presenter.open(id);
    };
    return { items, loadMore: presenter.loadMore, removeRow };
  },
};

test.each(Object.keys(lists))(
  'a list of %s keeps its length when it reloads after a change far down',
  async (name) => {
    const { items, loadMore, removeRow } = lists[name]!();
    while (items().length < 40) await loadMore();
    const before = items();
    expect(before).toHaveLength(40);
    await removeRow();
    // Wait until the list has reloaded.
    await vi.waitFor(() => expect(items()).not.toBe(before));
    expect(items()).toHaveLength(40);
  },
);
