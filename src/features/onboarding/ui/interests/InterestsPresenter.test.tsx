// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { InterestsPresenter } from './InterestsPresenter';

test.each([
  { offered: 0, fewest: 0 },
  { offered: 2, fewest: 2 },
  { offered: 5, fewest: 3 },
])('of $offered interests $fewest have to be chosen', async ({ offered, fewest }) => {
  vi.spyOn(console, 'error').mockReturnValue();
  backend.controls.next('getTags', { change: (data) => (data.getTags = tags.slice(0, offered)) });
  const presenter = new InterestsPresenter();
  await presenter.load();
  expect(presenter.viewModel.fewest).toBe(fewest);
});

const tags = ['a', 'b', 'c', 'd', 'e'].map((id) => ({ id, name: id, emoji: '' }));
