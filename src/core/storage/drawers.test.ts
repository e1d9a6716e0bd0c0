// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';

test('where the browser refuses storage, somebody finds what they wrote when they sign in again', async () => {
  const request = () => Promise.reject(new DOMException('Access is denied', 'SecurityError'));
  vi.stubGlobal('navigator', { locks: { request } });
  const { openDrawer, textsInMyDrawers } = await import('./drawers');
  await openDrawer('ann');
  const before = textsInMyDrawers('ann');
  for (const userId of ['', 'ann']) await openDrawer(userId);
  expect(textsInMyDrawers('ann')).toEqual(before);
});
