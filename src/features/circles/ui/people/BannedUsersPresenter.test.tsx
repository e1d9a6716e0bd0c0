import { doubleTapGuardTime } from 'ombrel_ui_components/src/gestures/doubleTapGuardTime';
import { backend } from '../../../../../tools/testBackend';
import { expect, test } from 'vitest';
import { banFromCircle } from '../../../../../backend/src/data/circles.ts';
import { addTownPeople, personId } from '../../../../../backend/src/sample/people.ts';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { BannedUsersPresenter } from './BannedUsersPresenter';

const { controls, data } = backend;

test('the row of an unbanned user stays until a double tap can’t hit the next row', async () => {
  const circle = controls.circle('street food');
  const others = ['pavel', 'wes'];
  addTownPeople(data, others);
  for (const name of others) banFromCircle(data, circle, personId(name));
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const presenter = new BannedUsersPresenter(circle.id);
  await presenter.loadMore();
  const getRows = () => presenter.viewModel.members.list.items;
  const [first, second] = getRows();

  const tappedAt = performance.now();
  let visibleTime = 0;
  presenter.subscribe(() => (visibleTime ||= getRows().length < 2 ? performance.now() - tappedAt : 0));
  await presenter.unban(first!);
  expect(getRows()).toEqual([second]);
  // Timers may fire a millisecond early.
  expect(visibleTime).toBeGreaterThan(doubleTapGuardTime - 5);
});
