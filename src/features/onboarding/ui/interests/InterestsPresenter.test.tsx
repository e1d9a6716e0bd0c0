// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { locate } from '../../../../dependency_injection/locator';
import { OnboardingCoordinator } from '../../domain/OnboardingCoordinator';
import { InterestsPresenter } from './InterestsPresenter';

test.each([
  { offered: 0, requiredCount: 0 },
  { offered: 2, requiredCount: 2 },
  { offered: 5, requiredCount: 3 },
])('if $offered interests are offered, $requiredCount must be chosen', async ({ offered, requiredCount }) => {
  vi.spyOn(console, 'error').mockReturnValue();
  backend.controls.planResponse('getTags', { change: (data) => (data.getTags = tags.slice(0, offered)) });
  const presenter = new InterestsPresenter();
  await presenter.load();
  expect(presenter.viewModel.requiredCount).toBe(requiredCount);
});

test('taps on interests are ignored while the matching circles are loading', async () => {
  const completeStep = vi.spyOn(locate(OnboardingCoordinator), 'completeStep').mockResolvedValue();
  const presenter = new InterestsPresenter();
  const heldRequest = backend.controls.planResponse('getCirclesForTags', { hold: true });
  for (const interest of tags.slice(1)) presenter.toggle(interest);
  const continuing = presenter.goToNextStep();
  await heldRequest.arrived;
  presenter.toggle(tags[0]!);
  heldRequest.release();
  await continuing;
  const interestIds = [...presenter.viewModel.selectedIds];
  expect(completeStep).toHaveBeenCalledWith('interests', expect.objectContaining({ interestIds }));
});

test('going back while the matching circles are loading cancels the earlier choice', async () => {
  const completeStep = vi.spyOn(locate(OnboardingCoordinator), 'completeStep').mockResolvedValue();
  completeStep.mockClear();
  const closedPresenter = new InterestsPresenter();
  const heldRequest = backend.controls.planResponse('getCirclesForTags', { hold: true });
  const continuing = closedPresenter.goToNextStep();
  await heldRequest.arrived;
  closedPresenter.close();
  new InterestsPresenter().toggle(tags[0]!);
  heldRequest.release();
  await continuing;
  expect(completeStep).not.toHaveBeenCalled();
});

const tags = ['a', 'b', 'c', 'd', 'e'].map((id) => ({ id, name: id, emoji: '' }));
