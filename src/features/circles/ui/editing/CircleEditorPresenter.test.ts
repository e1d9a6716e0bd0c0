// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { overlays } from '../../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate, resetLocator } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { refreshMyProfile } from '../../../profiles/domain/loadUser';
import { loadCircle } from '../../domain/loadCircles';
import { CircleEditorPresenter } from './CircleEditorPresenter';

const { controls } = backend;
const circle = controls.circle('street food');
const closePage = vi.fn();

async function open(part: 'rules' | 'options') {
  resetLocator();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
  await loadCircle(circle.id);
  const editor = new CircleEditorPresenter(part, circle.id, closePage);
  editor.start();
  return editor;
}

test('rules that somebody else has written meanwhile are replaced only by whoever knows of them', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  (await open('rules')).change({ rulesText: 'no ketchup' });

  Object.assign(circle, { rulesText: 'share your fries', description: 'newer' });
  // The phone may have ended the app in between.
  const editor = await open('rules');
  await editor.save();
  expect(circle.rulesText).toBe('share your fries');
  const message = strings().circleTextReplaced;
  expect(overlays.sheets.value).toMatchObject([{ content: { props: { failure: { message } } } }]);
  expect(editor.viewModel.changes).toMatchObject({ rulesText: 'no ketchup' });
  expect(closePage).not.toHaveBeenCalled();

  await editor.save();
  expect(circle).toMatchObject({ rulesText: 'no ketchup', description: 'newer' });
  expect(closePage).toHaveBeenCalledOnce();
});

test('a switch that was only tried undoes nothing that others switch meanwhile', async () => {
  const editor = await open('options');
  for (const Comments of [false, true]) editor.change({ options: { Comments } });
  circle.switchedOff.add('Comments');
  await (await open('options')).save();
  expect([...circle.switchedOff]).toEqual(['Comments']);
});

test('a switch that was tried before another one undoes nothing that others switch meanwhile', async () => {
  circle.switchedOff.clear();
  const editor = await open('options');
  for (const Comments of [false, true])
    editor.change({ options: { ...editor.viewModel.changes.options, Comments } });
  editor.change({ options: { ...editor.viewModel.changes.options, PollPosts: false } });
  circle.switchedOff.add('Comments');
  await (await open('options')).save();
  expect([...circle.switchedOff].toSorted()).toEqual(['Comments', 'PollPosts']);
});

test('rules that are written anew once more after that was told aren’t replaced without a word either', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  circle.rulesText = 'be kind';
  (await open('rules')).change({ rulesText: 'no ketchup' });
  circle.rulesText = 'share your fries';
  await (await open('rules')).save();
  circle.rulesText = 'no shoes';
  const editor = await open('rules');
  await editor.save();
  expect(circle.rulesText).toBe('no shoes');
  await editor.save();
  expect(circle.rulesText).toBe('no ketchup');
});
