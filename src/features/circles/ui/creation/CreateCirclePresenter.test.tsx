import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { sampleId } from '../../../../../backend/src/sample/sampleId.ts';
import { isPickingFiles } from '../../../../core/device/isPickingFiles';
import { openPage, frontPageKey } from '../../../../core/navigation/navigation';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { locate } from '../../../../dependency_injection/locator';
import type { CircleChanges } from '../../domain/circleChanges';
import { CreateCirclePresenter } from './CreateCirclePresenter';
import { NewCircleOptionsPresenter } from './NewCircleOptionsPresenter';

vi.mock('../../../../core/navigation/navigation', { spy: true });

const { controls } = backend;

test('a form opened for another post doesn’t continue with a circle that is still being created', async () => {
  vi.mocked(openPage).mockResolvedValue(undefined);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const heldRequest = controls.planResponse('createCircle', { hold: true });
  const group = { id: sampleId('group', 'food'), name: 'food' };
  const family = { name: 'family', description: 'just us', group };
  const options = new NewCircleOptionsPresenter(family, undefined);
  const creation = options.create([]);
  await heldRequest.arrived;
  options.close();

  const form = new CreateCirclePresenter('LINK');
  form.start();
  heldRequest.release();
  await creation;
  await vi.waitFor(() => expect(form.viewModel.isSaving).toBe(false));
  expect(controls.circle('family')).toBeDefined();
  expect(openPage).not.toHaveBeenCalled();
});

test('after going back while the circle is being created, its next step opens with the same post type', async () => {
  vi.mocked(openPage).mockReset();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const form = new CreateCirclePresenter('TEXT');
  form.start();
  form.change({
    name: 'tea time',
    description: 'leaves',
    group: { id: sampleId('group', 'food'), name: 'food' },
  });
  const heldRequest = controls.planResponse('createCircle', { hold: true });
  vi.mocked(openPage).mockImplementationOnce(async () => {
    const options = new NewCircleOptionsPresenter(form.viewModel.changes, 'TEXT');
    void options.create([]);
    await heldRequest.arrived;
    options.close();
    return undefined;
  });
  await Promise.all([form.openOptionsStep(), heldRequest.arrived.then(heldRequest.release)]);
  await vi.waitFor(() => expect(openPage).toHaveBeenCalledTimes(2));
  expect(openPage).toHaveBeenLastCalledWith('CircleCreated', {
    circleId: controls.circle('tea time').id,
    postKind: 'TEXT',
  });
});

test('the options and the cover of a new circle are kept after going back during the request, even if it fails', async () => {
  vi.mocked(openPage).mockReset();
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const source = new File(['a'], 'a.png', { type: 'image/png' });
  const cover = { name: 'a.png', type: 'image/png', size: 1, source, uri: 'blob:a' };
  const form = new CreateCirclePresenter(undefined);
  form.start();
  form.change({
    name: 'street food',
    description: 'a taken name',
    group: { id: sampleId('group', 'food'), name: 'food' },
    // This test has no database for files, like some browsers.
    cover,
  });
  const heldRequest = controls.planResponse('createCircle', { hold: true });
  vi.mocked(openPage).mockImplementationOnce(async () => {
    const options = new NewCircleOptionsPresenter(form.viewModel.changes, undefined);
    options.change({ options: { LinkPosts: false } });
    void options.create([]);
    await heldRequest.arrived;
    options.close();
    return undefined;
  });
  await Promise.all([form.openOptionsStep(), heldRequest.arrived.then(heldRequest.release)]);
  expect(form.viewModel).toMatchObject({
    isSaving: false,
    changes: { options: { LinkPosts: false }, cover },
  });
});

test('leaving the form while a photo is loading doesn’t open its next page later', async () => {
  vi.mocked(openPage).mockReset();
  vi.mocked(frontPageKey).mockReturnValue('form');
  const form = new CreateCirclePresenter(undefined);
  isPickingFiles.publish(true);
  void form.choose(() => new Promise(() => {}));
  const navigation = form.openOptionsStep();
  vi.mocked(frontPageKey).mockReturnValue('home');
  isPickingFiles.publish(false);
  await navigation;
  expect(openPage).not.toHaveBeenCalled();
});

test('a photo that loads after its form was closed doesn’t overwrite the draft of the reopened form', async () => {
  const form = new CreateCirclePresenter(undefined);
  form.change({ name: 'tea' });
  const photo = Promise.withResolvers<CircleChanges>();
  isPickingFiles.publish(true);
  const choice = form.choose(() => photo.promise);
  void form.openOptionsStep();
  form.close();
  new CreateCirclePresenter(undefined).change({ name: 'tea time' });
  photo.resolve({ image: '🫖' });
  await choice;
  isPickingFiles.publish(false);
  expect(new CreateCirclePresenter(undefined).viewModel.changes.name).toBe('tea time');
});
