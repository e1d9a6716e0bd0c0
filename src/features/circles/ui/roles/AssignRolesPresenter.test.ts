// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { addToCircle } from '../../../../../backend/src/data/circles.ts';
import { addRole } from '../../../../../backend/src/features/circles/sample/townRoles.ts';
import { addTownPeople, personId } from '../../../../../backend/src/sample/people.ts';
import { overlays } from '../../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { AssignRolesPresenter } from './AssignRolesPresenter';

const { controls, data } = backend;

test('assigning a role shows its progress, ignores a second tap and explains a refusal', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const circle = controls.circle('street food');
  addTownPeople(data, ['cleo']);
  addToCircle(data, circle, personId('cleo'), { role: 'MEMBER', joinedAt: data.now() });
  addRole(circle, { name: 'doorman', canManageUsers: true }, ['ben']);
  addRole(circle, { name: 'taster' }, []);
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ben'));
  const onChanged = vi.fn();
  const presenter = new AssignRolesPresenter(circle.id, personId('cleo'), onChanged);
  await presenter.load();
  const findRole = (name: string) => presenter.viewModel.roles.items.find(({ role }) => role.name === name)!;

  const heldRequest = controls.planResponse('addCustomRoleToUserInCircle', { hold: true });
  const listedRole = findRole('taster');
  const assignment = presenter.toggle(listedRole);
  await heldRequest.arrived;
  expect(findRole('taster')).toMatchObject({ isAssigned: false, isChanging: true });
  // A second tap before the checkbox has re-rendered.
  await presenter.toggle(listedRole);
  heldRequest.release();
  await assignment;
  expect(findRole('taster')).toMatchObject({ isAssigned: true, isChanging: false });
  expect(controls.requests.of('addCustomRoleToUserInCircle')).toHaveLength(1);

  // Ben doesn't have this role's rights himself.
  addRole(circle, { name: 'chief', canManageCircle: true }, []);
  await presenter.load();
  await presenter.toggle(findRole('chief'));
  expect(findRole('chief')).toMatchObject({ isAssigned: false, isChanging: false });
  expect(onChanged).toHaveBeenCalledOnce();
  const message = strings().onlyOwnRights;
  expect(overlays.sheets.value).toMatchObject([{ content: { props: { failure: { message } } } }]);
});
