// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { addToCircle } from '../../../../../backend/src/data/circles.ts';
import { addTownPeople, townPeople, personId } from '../../../../../backend/src/sample/people.ts';
import { overlays } from '../../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { CircleInfoPresenter } from './CircleInfoPresenter';

const { controls, data } = backend;

test('each member is listed once, even if one is renamed, another leaves, and a page fails to load', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const circle = controls.circle('street food');
  const otherNames = townPeople.filter((name) => !data.people.has(personId(name)));
  addTownPeople(data, otherNames);
  for (const name of otherNames)
    addToCircle(data, circle, personId(name), { role: 'MEMBER', joinedAt: data.now() });
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));

  const presenter = new CircleInfoPresenter(circle.id);
  presenter.start();
  const getListedIds = () => presenter.viewModel.members.list.items.map(({ userId }) => userId);
  await presenter.loadMoreMembers();
  expect(getListedIds()).toHaveLength(10);
  const allMemberIds = [...circle.members.keys()].toSorted();
  // A renamed member moves to the end of the list, and the last loaded one leaves.
  data.people.get(getListedIds()[3]!)!.username = 'zz';
  circle.members.delete(getListedIds().at(-1)!);

  controls.planResponse('getMembers', { refuse: 'Internal' });
  await presenter.loadMoreMembers();
  expect([getListedIds().length, overlays.sheets.value.length]).toEqual([10, 1]);
  while (presenter.viewModel.members.list.pageInfo.hasNextPage) await presenter.loadMoreMembers();
  expect(getListedIds().toSorted()).toEqual(allMemberIds);
});
