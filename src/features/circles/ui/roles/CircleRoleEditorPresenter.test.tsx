import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { addRole } from '../../../../../backend/src/features/circles/sample/townRoles.ts';
import { overlays } from '../../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { saveRole } from '../../domain/changeRoles';
import { newRole } from '../../domain/circleRoles';
import { CircleRoleEditorPresenter } from './CircleRoleEditorPresenter';
import { CircleRolesPresenter } from './CircleRolesPresenter';

const { controls } = backend;

test('a form that is reopened during its save shows that the save is in flight, and then its result', async () => {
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

  const firstEditor = open();
  firstEditor.change({ name: 'helper' });
  const heldRequest = controls.planResponse('createCircleCustomRole', { hold: true });
  const firstSave = firstEditor.save();
  await heldRequest.arrived;
  firstEditor.close();

  const secondEditor = open();
  expect(secondEditor.viewModel).toEqual({ changes: { name: 'helper' }, isSaving: true });
  await secondEditor.save();
  heldRequest.release();
  await firstSave;
  await vi.waitFor(() => expect(secondEditor.viewModel).toEqual({ changes: {}, isSaving: false }));
  await vi.waitFor(() => expect(list.viewModel.roles.items.map(({ name }) => name)).toContain('helper'));
  expect(controls.requests.of('createCircleCustomRole')).toHaveLength(1);
});

test('saving the same new role again creates no duplicate', async () => {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const circle = controls.circle('street food');
  const save = () => saveRole(circle.id, newRole, { name: 'Usher' });
  expect([await save(), await save()]).toEqual([{ value: undefined }, { value: undefined }]);
  expect(circle.customRoles.filter(({ name }) => name === 'Usher')).toHaveLength(1);
});

test('saving a role keeps changes by another user, and shows an error if the role was deleted', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const circle = controls.circle('street food');
  addRole(circle, { name: 'Doorman', canManageUsers: true, canManageReports: true }, []);
  const role = circle.customRoles.at(-1)!;
  const list = new CircleRolesPresenter(circle.id);
  await list.load();
  const listedRole = list.viewModel.roles.items.find(({ name }) => name === 'doorman')!;
  const open = () => new CircleRoleEditorPresenter(circle.id, listedRole, () => {});
  const editor = open();
  editor.start();

  for (const isAllowed of [false, true]) editor.setPermission('canManageUsers', isAllowed);
  expect(open().viewModel.changes, 'a right switched back and forth is no change').toEqual({});
  Object.assign(role, { color: 'teal', canManageUsers: false });
  editor.setPermission('canManageReports', false);
  await editor.save();
  expect(role.name, 'the name is shown in lower case, but saved in its original case').toBe('Doorman');
  editor.change({ name: 'usher' });
  await editor.save();
  expect(role).toMatchObject({
    ...{ name: 'usher', color: 'teal' },
    ...{ canManageUsers: false, canManageReports: false, canPost: true },
  });

  circle.customRoles.pop();
  editor.change({ name: 'bouncer' });
  await editor.save();
  const message = strings().noLongerAvailable;
  expect(overlays.sheets.value).toMatchObject([{ content: { props: { failure: { message } } } }]);
  expect(editor.viewModel.changes).toMatchObject({ name: 'bouncer' });
});

test('a right that was switched back and forth isn’t saved together with another one after a restart', async () => {
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const circle = controls.circle('street food');
  addRole(circle, { name: 'Waiter', canManageUsers: true, canManageReports: true }, []);
  const role = circle.customRoles.at(-1)!;
  const open = async () => {
    const list = new CircleRolesPresenter(circle.id);
    await list.load();
    const listedRole = list.viewModel.roles.items.find(({ name }) => name === 'waiter')!;
    return new CircleRoleEditorPresenter(circle.id, listedRole, () => {});
  };
  const editor = await open();
  for (const isAllowed of [false, true]) editor.setPermission('canManageUsers', isAllowed);
  editor.setPermission('canManageReports', false);
  role.canManageUsers = false;
  await (await open()).save();
  expect(role).toMatchObject({ canManageUsers: false, canManageReports: false });
});
