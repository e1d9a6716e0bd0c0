import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { addTownPeople, personId } from '../../../../../backend/src/sample/people.ts';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import { InviteToCirclePresenter } from './InviteToCirclePresenter';

const { controls, data } = backend;

test('a slow invitation doesn’t delay invitations to other users', async () => {
  const names = ['pavel', 'wes'];
  addTownPeople(data, names);
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const presenter = new InviteToCirclePresenter(controls.circle('street food').id);
  const heldRequest = controls.planResponse('inviteUsersToCircle', { hold: true });
  const [pavel, wes] = names.map((username) => ({
    id: personId(username),
    username,
    profileImage: '',
    isVerified: false,
  }));
  const firstInvitation = presenter.invite(pavel!);
  await heldRequest.arrived;
  await presenter.invite(wes!);
  await vi.waitFor(() => expect(presenter.viewModel.invitedIds).toEqual([wes!.id]));
  heldRequest.release();
  await firstInvitation;
  expect(presenter.viewModel.invitedIds).toEqual([wes!.id, pavel!.id]);
});
