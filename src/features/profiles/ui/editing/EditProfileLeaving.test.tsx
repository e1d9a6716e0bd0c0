import { backend } from '../../../../../tools/testBackend';
import { act, fireEvent, screen } from '@testing-library/react';
import { renderComponent } from 'ombrel_ui_components/gallery/renderComponent';
import { expect, test, vi } from 'vitest';
import { readChosenFiles } from '../../../../core/device/chooseFiles';
import type { PickedImage } from '../../../../core/files/PickedFile';
import { OverlayHost } from '../../../../core/overlays/OverlayHost';
import { delay } from '../../../../core/delay';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { forgetSession, locate } from '../../../../dependency_injection/locator';
import { refreshMyProfile } from '../../domain/loadUser';
import { EditProfilePresenter } from './EditProfilePresenter';

const source = Object.assign(
  new Blob([Uint8Array.from([0x89, 0x50, 0x4e, 0x47, 13, 10, 26, 10])], { type: 'image/png' }),
  { name: 'me.png' },
) as File;
vi.mock('../../../media/ui/shared/pickImage', () => ({
  pickValidImage: async () => (await readChosenFiles([source]))[0],
}));

/** Replaces IndexedDB, which jsdom lacks. */
vi.mock('../../../../core/files/DraftFiles', () => ({
  DraftFiles: class {
    #files = new Map<string, readonly PickedImage[]>();
    save = (draftKey: string, files: readonly PickedImage[]) => void this.#files.set(draftKey, files);
    get = async (draftKey: string) => this.#files.get(draftKey) ?? [];
  },
}));

const { controls } = backend;
let photoLoading: PromiseWithResolvers<void>;

/** Opens the form, changes the name, and chooses a photo that loads until `photoLoading` resolves. */
async function openFormAndChoosePhoto() {
  vi.spyOn(console, 'error').mockReturnValue();
  photoLoading = Promise.withResolvers();
  vi.stubGlobal(
    'Image',
    class {
      decode = () => photoLoading.promise;
    },
  );
  Object.assign(URL, { createObjectURL: () => 'blob:me', revokeObjectURL: () => {} });
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  await refreshMyProfile();
  const onClosePage = vi.fn();
  const presenter = new EditProfilePresenter(() => {
    presenter.close();
    onClosePage();
  });
  presenter.start();
  presenter.change({ name: 'Ann Lee' });
  void presenter.choosePicture();
  return { presenter, onClosePage, uploadsBefore: controls.requests.of('updateProfileImage').length };
}

test('saving while leaving the page includes a large photo that is still loading', async () => {
  const { presenter, onClosePage, uploadsBefore } = await openFormAndChoosePhoto();
  renderComponent(<OverlayHost />);
  await act(async () => void presenter.askToLeave(true));
  const save = () => screen.queryByRole('button', { name: /save changes/i });
  fireEvent.click(save()!);
  setTimeout(photoLoading.resolve, 300);
  await vi.waitFor(() => {
    if (save()) fireEvent.click(save()!);
    expect(onClosePage).toHaveBeenCalled();
  });
  expect(controls.requests.of('updateProfileImage')).toHaveLength(uploadsBefore + 1);
});

test('leaving the page after saving doesn’t lose a photo that is still loading', async () => {
  const { presenter, onClosePage, uploadsBefore } = await openFormAndChoosePhoto();
  void presenter.save();
  presenter.close();
  photoLoading.resolve();
  await vi.waitFor(() => expect(onClosePage).toHaveBeenCalled());
  expect(controls.requests.of('updateProfileImage')).toHaveLength(uploadsBefore + 1);
});

test('a save that waits for a photo is dropped if another user signs in', async () => {
  const { presenter } = await openFormAndChoosePhoto();
  presenter.change({ name: 'Ann of Green Gables' });
  void presenter.save();
  presenter.close();
  forgetSession();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ben'));
  await refreshMyProfile();
  photoLoading.resolve();
  await delay(300);
  expect(controls.person('ben').fullName).not.toBe('Ann of Green Gables');
});

test('a photo that loaded after the form was closed is in the reopened form if saving fails', async () => {
  const { presenter } = await openFormAndChoosePhoto();
  void presenter.save();
  presenter.close();
  const reopened = new EditProfilePresenter(() => {});
  reopened.start();
  expect(reopened.viewModel.isSaving).toBe(true);
  controls.planResponse('updateProfileImage', { refuse: 'Internal' });
  photoLoading.resolve();
  await vi.waitFor(() => expect(reopened.viewModel.isSaving).toBe(false));
  expect(reopened.viewModel.changes.picture?.name).toBe('me.png');
  reopened.close();
  reopened.forget();
});

test('a photo that was saved isn’t in the reopened form if saving the name fails', async () => {
  const { presenter } = await openFormAndChoosePhoto();
  presenter.change({ name: 'Ann Baker' });
  photoLoading.resolve();
  await vi.waitFor(() => expect(presenter.viewModel.changes.picture).toBeDefined());
  const upload = controls.planResponse('updateProfileImage', { hold: true });
  controls.planResponse('updateProfileInfo', { refuse: 'Internal' });
  void presenter.save();
  await upload.arrived;
  presenter.close();
  const reopened = new EditProfilePresenter(() => {});
  reopened.start();
  await vi.waitFor(() => expect(reopened.viewModel.changes.picture).toBeDefined());
  upload.release();
  await vi.waitFor(() => expect(reopened.viewModel.isSaving).toBe(false));
  expect(reopened.viewModel.changes).toEqual({ name: 'Ann Baker' });
  reopened.close();
  reopened.forget();
});
