// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { expect, onTestFinished, test, vi } from 'vitest';
import { isPickingFiles } from '../../../../core/device/isPickingFiles';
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

test('if another user has changed the rules, the first save only warns, and the second one overwrites them', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  (await open('rules')).change({ rulesText: 'no ketchup' });

  Object.assign(circle, { rulesText: 'share your fries', description: 'newer' });
  // `open` also simulates an app restart.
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

test('saving doesn’t wait for a photo that was chosen on another page', async () => {
  const editor = await open('rules');
  editor.change({ rulesText: 'be kind' });
  isPickingFiles.publish(true);
  onTestFinished(() => isPickingFiles.publish(false));
  void editor.save();
  await vi.waitFor(() => expect(circle.rulesText).toBe('be kind'));
});

test('an option that was switched back and forth doesn’t overwrite a change by another user', async () => {
  const editor = await open('options');
  for (const Comments of [false, true]) editor.change({ options: { Comments } });
  circle.disabledOptions.add('Comments');
  await (await open('options')).save();
  expect([...circle.disabledOptions]).toEqual(['Comments']);
});

test('saving another option doesn’t save one that was switched back and forth', async () => {
  circle.disabledOptions.clear();
  const editor = await open('options');
  for (const Comments of [false, true])
    editor.change({ options: { ...editor.viewModel.changes.options, Comments } });
  editor.change({ options: { ...editor.viewModel.changes.options, PollPosts: false } });
  circle.disabledOptions.add('Comments');
  await (await open('options')).save();
  expect([...circle.disabledOptions].toSorted()).toEqual(['Comments', 'PollPosts']);
});

test('rules that another user changes again after the warning cause another warning', async () => {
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
