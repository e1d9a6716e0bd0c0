// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { locate } from '../../../../dependency_injection/locator';
import { OnboardingCoordinator } from '../../domain/OnboardingCoordinator';
import { InterestsPresenter } from './InterestsPresenter';

test.each([
  { offered: 0, fewest: 0 },
  { offered: 2, fewest: 2 },
  { offered: 5, fewest: 3 },
])('if $offered interests are offered, $fewest must be chosen', async ({ offered, fewest }) => {
  vi.spyOn(console, 'error').mockReturnValue();
  backend.controls.planResponse('getTags', { change: (data) => (data.getTags = tags.slice(0, offered)) });
  const presenter = new InterestsPresenter();
  await presenter.load();
  expect(presenter.viewModel.requiredCount).toBe(fewest);
});

test('taps on interests are ignored while the matching circles are loading', async () => {
  const answer = vi.spyOn(locate(OnboardingCoordinator), 'answer').mockResolvedValue();
  const presenter = new InterestsPresenter();
  const slow = backend.controls.planResponse('getCirclesForTags', { hold: true });
  for (const interest of tags.slice(1)) presenter.toggle(interest);
  const going = presenter.goOn();
  await slow.arrived;
  presenter.toggle(tags[0]!);
  slow.release();
  await going;
  const interestIds = [...presenter.viewModel.chosen];
  expect(answer).toHaveBeenCalledWith('interests', expect.objectContaining({ interestIds }));
});

test('going back while the matching circles are loading cancels the earlier choice', async () => {
  const answer = vi.spyOn(locate(OnboardingCoordinator), 'answer').mockResolvedValue();
  answer.mockClear();
  const left = new InterestsPresenter();
  const slow = backend.controls.planResponse('getCirclesForTags', { hold: true });
  const going = left.goOn();
  await slow.arrived;
  left.close();
  new InterestsPresenter().toggle(tags[0]!);
  slow.release();
  await going;
  expect(answer).not.toHaveBeenCalled();
});

const tags = ['a', 'b', 'c', 'd', 'e'].map((id) => ({ id, name: id, emoji: '' }));
