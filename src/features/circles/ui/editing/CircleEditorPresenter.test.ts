// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { overlays } from '../../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { loadCircle } from '../../domain/loadCircles';
import { CircleEditorPresenter } from './CircleEditorPresenter';

test('rules that somebody else has written meanwhile are replaced only by whoever knows of them', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { controls } = backend;
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const circle = controls.circle('street food');
  await loadCircle(circle.id);
  const closePage = vi.fn();
  const editor = new CircleEditorPresenter('rules', circle.id, closePage);
  editor.start();
  editor.change({ rulesText: 'no ketchup' });

  Object.assign(circle, { rulesText: 'share your fries', description: 'newer' });
  await editor.save();
  expect(circle.rulesText).toBe('share your fries');
  const message = strings().circleTextReplaced;
  expect(overlays.sheets.value).toMatchObject([{ content: { props: { failure: { message } } } }]);
  expect(editor.viewModel.changes).toEqual({ rulesText: 'no ketchup' });
  expect(closePage).not.toHaveBeenCalled();

  await editor.save();
  expect(circle).toMatchObject({ rulesText: 'no ketchup', description: 'newer' });
  expect(closePage).toHaveBeenCalledOnce();
});
