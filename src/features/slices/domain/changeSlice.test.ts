// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test } from 'vitest';
import { slicesOf } from '../../../../backend/src/data/slices.ts';
import { delay } from '../../../core/delay';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { changeSlice, makeSlice } from './changeSlice';

test('two overlapping changes to a slice are both saved', async () => {
  const { controls, data } = backend;
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  const made = await makeSlice(controls.circle('street food').id, { name: 'fries', rules: 'be kind' }, 'one');
  const id = 'value' in made ? made.value : '';
  const slow = controls.planResponse('updateSlice', { hold: true });
  const first = changeSlice(id, { description: 'thin ones' });
  await slow.arrived;
  const second = changeSlice(id, { rules: 'no ketchup' });
  // Long enough for the second change to arrive first, if it didn't wait.
  await delay(100);
  slow.release();
  for (const answer of await Promise.all([first, second])) expect(answer).toHaveProperty('value');
  expect(slicesOf(data).get(id)).toMatchObject({ description: 'thin ones', rules: 'no ketchup' });
});
