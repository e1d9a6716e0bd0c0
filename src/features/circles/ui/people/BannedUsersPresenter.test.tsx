import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { banFromCircle } from '../../../../../backend/src/data/circles.ts';
import { addCast, personId } from '../../../../../backend/src/sample/people.ts';
import { passed } from '../../../../core/passed';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { BannedUsersPresenter } from './BannedUsersPresenter';

const { controls, data } = backend;

test('whoever is let in again keeps their row until a second tap can’t reach the next one', async () => {
  const circle = controls.circle('street food');
  const others = ['pavel', 'wes'];
  addCast(data, others);
  for (const name of others) banFromCircle(data, circle, personId(name));
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const presenter = new BannedUsersPresenter(circle.id);
  await presenter.loadMore();
  const rows = () => presenter.viewModel.members.list.items;
  const [first, second] = rows();

  const unbanning = presenter.unban(first!);
  await vi.waitFor(() => expect(circle.banned.size).toBe(1));
  await passed(200);
  expect(rows()).toHaveLength(2);
  await unbanning;
  expect(rows()).toEqual([second]);
});
