import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { newRole } from '../../domain/circleRoles';
import { CircleRoleEditorPresenter } from './CircleRoleEditorPresenter';
import { CircleRolesPresenter } from './CircleRolesPresenter';

const { controls } = backend;

test('whoever leaves a form while it is being saved finds it so, and then what came of it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const { id } = controls.circle('street food');
  const list = new CircleRolesPresenter(id);
  list.start();
  await list.load();
  const open = () => {
    const editor = new CircleRoleEditorPresenter(id, newRole, () => {});
    editor.start();
    return editor;
  };

  const first = open();
  first.change({ name: 'helper' });
  const slow = controls.next('createCircleCustomRole', { hold: true });
  const saving = first.save();
  await slow.arrived;
  first.close();

  const second = open();
  expect(second.viewModel).toEqual({ changes: { name: 'helper' }, isSaving: true });
  await second.save();
  slow.release();
  await saving;
  await vi.waitFor(() => expect(second.viewModel).toEqual({ changes: {}, isSaving: false }));
  await vi.waitFor(() => expect(list.viewModel.roles.items.map(({ name }) => name)).toContain('helper'));
  expect(controls.requests.of('createCircleCustomRole')).toHaveLength(1);
});
