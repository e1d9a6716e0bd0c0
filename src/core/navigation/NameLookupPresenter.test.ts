import { expect, test, vi } from 'vitest';
import { failureOf } from '../failure';
import { failed, success } from '../result';
import { NameLookupPresenter, type FindId } from './NameLookupPresenter';

test('a failed lookup can be retried, and its result is ignored once the page is closed', async () => {
  const find = vi.fn<FindId>().mockResolvedValue(success('7'));
  find.mockResolvedValueOnce(failed(failureOf('FindFailure')()));
  const onFound = vi.fn();
  const presenter = new NameLookupPresenter(find, onFound);
  await presenter.load();
  expect(presenter.viewModel.problem).toBe('notLoaded');

  const retry = presenter.load();
  expect(presenter.viewModel.problem).toBeUndefined();
  await retry;
  expect(onFound).toHaveBeenCalledExactlyOnceWith('7');

  const lateLookup = presenter.load();
  presenter.close();
  await lateLookup;
  expect(onFound).toHaveBeenCalledTimes(1);
});
