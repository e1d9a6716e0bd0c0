import { backend } from '../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { addCircle } from '../../../../backend/src/data/circles.ts';
import { overlays } from '../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { DirectorElectionPresenter } from './DirectorElectionPresenter';

const { controls, data } = backend;

test('an election that fails to load sets the problem, and shows an error only for a private circle', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const loadProblem = async (circleId: string) => {
    const presenter = new DirectorElectionPresenter(circleId);
    await presenter.load();
    return presenter.viewModel.problem;
  };
  const openCircleId = controls.circle('street food').id;
  const privateCircleId = addCircle(data, { name: 'the cellar', visibility: 'PRIVATE' }).id;
  controls.planResponse('getGovernance', { refuse: 'Internal' });
  expect(await loadProblem(openCircleId)).toBe('notLoaded');
  expect(await loadProblem(crypto.randomUUID())).toBe('gone');
  expect(overlays.sheets.value).toEqual([]);
  expect(await loadProblem(privateCircleId)).toBe('private');
  expect(overlays.sheets.value).toHaveLength(1);
  expect(await loadProblem(openCircleId)).toBeUndefined();
});
