// @vitest-environment jsdom
import { backend } from '../../../../../tools/testBackend';
import { beforeEach, expect, test, vi } from 'vitest';
import { addPost } from '../../../../../backend/src/data/posts.ts';
import { overlays } from '../../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { UserStore } from '../../../../core/session/UserStore';
import { locate, resetLocator } from '../../../../dependency_injection/locator';
import { PostStore } from '../../../posts/domain/PostStore';
import { refreshMyProfile } from '../../domain/loadUser';
import { EditProfilePresenter } from './EditProfilePresenter';

// The views in these modules need more browser features than jsdom has.
vi.mock('../../../media/ui/shared/pickImage', () => ({}));
vi.mock('../../../../core/overlays/askAboutChanges', () => ({}));

const { controls, data } = backend;
const { id: postId } = addPost(data, {
  authorId: controls.person('ann').id,
  content: { type: 'TEXT', text: 'soup', more: '', color: 'none' },
});

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  resetLocator();
  overlays.sheets.publish([]);
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
});

test('a picture that fails to be saved stays in the form, and the user’s posts show it after a retry', async () => {
  const source = new Blob([Uint8Array.from([0x89, 0x50, 0x4e, 0x47, 13, 10, 26, 10])], { type: 'image/png' });
  const picture = { name: 'me.png', type: source.type, size: source.size, source, uri: 'blob:me' };
  await locate(PostStore).load(postId);
  const closePage = vi.fn();
  const presenter = new EditProfilePresenter(closePage);
  presenter.start();
  presenter.change({ name: ' Ann Lee ', picture });

  controls.planResponse('updateProfileImage', { refuse: 'Internal' });
  await presenter.save();
  expect(overlays.sheets.value).toHaveLength(1);
  expect(closePage).not.toHaveBeenCalled();
  expect(presenter.viewModel.changes).toEqual({ picture });
  expect(controls.person('ann').fullName).toBe('Ann Lee');

  await presenter.save();
  expect(closePage).toHaveBeenCalledWith(true);
  expect(controls.requests.of('updateProfileInfo')).toHaveLength(1);
  const { profileImage } = locate(UserStore).value.user;
  expect(profileImage).toContain(controls.person('ann').profileImage);
  expect(locate(PostStore).get(postId)!.author.profileImage).toBe(profileImage);
  presenter.close();
});

test('unsaved changes are restored when the page opens again', async () => {
  const first = new EditProfilePresenter(() => {});
  first.start();
  first.changeUsername('ben');
  first.close();
  const presenter = new EditProfilePresenter(() => {});
  presenter.start();
  expect(presenter.viewModel.changes).toEqual({ username: 'ben' });
  await vi.waitFor(() => expect(presenter.usernameState.value).toBe('taken'));
  presenter.close();
  presenter.forget();
});

test('a field that was changed and changed back does not overwrite a newer value from another device', async () => {
  const me = controls.person('ann');
  const first = new EditProfilePresenter(() => {});
  first.start();
  for (const bio of [`${me.bio} `, me.bio]) first.change({ bio });
  first.close();
  me.bio = 'bread';
  await refreshMyProfile();
  const presenter = new EditProfilePresenter(() => {});
  presenter.start();
  presenter.change({ name: 'Annie' });
  await presenter.save();
  expect([me.bio, me.fullName]).toEqual(['bread', 'Annie']);
  presenter.close();
});

test('changes during a save are ignored, since the page closes afterwards', async () => {
  const presenter = new EditProfilePresenter(() => {});
  presenter.start();
  presenter.change({ bio: 'soup' });
  const heldRequest = controls.planResponse('updateProfileInfo', { hold: true, refuse: 'Internal' });
  const saving = presenter.save();
  await heldRequest.arrived;
  presenter.change({ bio: 'soup and bread' });
  heldRequest.release();
  await saving;
  expect(presenter.viewModel.changes).toEqual({ bio: 'soup' });
  presenter.change({ bio: 'soup and bread' });
  await presenter.save();
  expect(controls.person('ann').bio).toBe('soup and bread');
  presenter.close();
});

test('a field that was changed back isn’t saved, even after the form was reopened', async () => {
  const me = controls.person('ann');
  const first = new EditProfilePresenter(() => {});
  first.start();
  for (const bio of [`${me.bio} `, me.bio]) first.change({ bio });
  first.change({ name: 'Annie Lee' });
  first.close();
  me.bio = 'cake';
  await refreshMyProfile();
  const presenter = new EditProfilePresenter(() => {});
  presenter.start();
  await presenter.save();
  expect([me.bio, me.fullName]).toEqual(['cake', 'Annie Lee']);
  presenter.close();
});
