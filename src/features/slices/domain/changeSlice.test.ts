// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test } from 'vitest';
import { slicesOf } from '../../../../backend/src/data/slices.ts';
import { delay } from '../../../core/delay';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { changeSlice, createSlice } from './changeSlice';

test('two overlapping changes to a slice are both saved', async () => {
  const { controls, data } = backend;
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const creation = await createSlice(
    controls.circle('street food').id,
    { name: 'fries', rules: 'be kind' },
    'one',
  );
  const id = 'value' in creation ? creation.value : '';
  const heldRequest = controls.planResponse('updateSlice', { hold: true });
  const first = changeSlice(id, { description: 'thin ones' });
  await heldRequest.arrived;
  const second = changeSlice(id, { rules: 'no ketchup' });
  // Long enough for the second change to arrive first, if it didn't wait.
  await delay(100);
  heldRequest.release();
  for (const result of await Promise.all([first, second])) expect(result).toHaveProperty('value');
  expect(slicesOf(data).get(id)).toMatchObject({ description: 'thin ones', rules: 'no ketchup' });
});
