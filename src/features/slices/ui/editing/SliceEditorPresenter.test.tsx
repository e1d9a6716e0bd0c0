import { backend } from '../../../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { slicesOf } from '../../../../../backend/src/data/slices.ts';
import { AuthTokenStore } from '../../../../core/session/AuthTokenStore';
import { nextLogicalTime } from '../../../../core/state/OptimisticStore';
import { locate } from '../../../../dependency_injection/locator';
import { createSlice } from '../../domain/changeSlice';
import { putSlice, SliceStore } from '../../domain/SliceStore';
import { SliceEditorPresenter } from './SliceEditorPresenter';

test('a name that was changed and changed back doesn’t overwrite a new name by another user', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { controls, data } = backend;
  const circleId = controls.circle('street food').id;
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const creation = await createSlice(circleId, { name: 'fries', rules: 'be kind' }, 'one');
  const sliceId = 'value' in creation ? creation.value : '';
  const openEditor = () => new SliceEditorPresenter({ circleId, sliceId }, () => {});
  const earlierEditor = openEditor();
  for (const name of ['chips', 'fries']) earlierEditor.change({ name });
  earlierEditor.change({ description: 'thin ones' });

  const slice = slicesOf(data).get(sliceId)!;
  Object.assign(slice, { name: 'crisps' });
  putSlice({ ...locate(SliceStore).get(sliceId)!, name: 'crisps' }, nextLogicalTime());
  await openEditor().save();
  expect(slice).toMatchObject({ name: 'crisps', description: 'thin ones' });
});
