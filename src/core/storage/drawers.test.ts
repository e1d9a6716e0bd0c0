// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest';

const reloadApp = vi.hoisted(() => vi.fn());
vi.mock('../device/reloadApp', () => ({ reloadApp }));

type Lock = (name: string, options: object, task: (lock: object) => Promise<void>) => Promise<void>;

/** As in a page that was just opened. */
async function open(request: Lock) {
  vi.resetModules();
  vi.stubGlobal('navigator', { locks: { request } });
  const drawers = await import('./drawers');
  await drawers.openDrawer('ann');
  return drawers;
}

beforeEach(() => localStorage.clear());

test('where the browser refuses storage, somebody finds what they wrote when they sign in again', async () => {
  const { openDrawer, textsInMyDrawers } = await open(() =>
    Promise.reject(new DOMException('Access is denied', 'SecurityError')),
  );
  const before = textsInMyDrawers('ann');
  for (const userId of ['', 'ann']) await openDrawer(userId);
  expect(textsInMyDrawers('ann')).toEqual(before);
});

test('a tab that slept while another took its texts back and sent them begins anew when somebody looks at it', async () => {
  const place = 'texts of ann in elsewhere';
  localStorage.setItem(place, JSON.stringify({ 'draft in 1': 'half a thought' }));
  const taken = Promise.withResolvers<void>();
  const { textsInMyDrawers } = await open((name, _, task) =>
    name === 'texts in elsewhere' ? Promise.race([task({}), taken.promise]) : task({}),
  );
  expect(textsInMyDrawers('ann')).toContain(place);

  // The other tab has sent it by the time at which this one wakes up and hears of it.
  localStorage.removeItem(place);
  taken.reject(new DOMException('stolen', 'AbortError'));
  await vi.waitFor(() => expect(textsInMyDrawers('ann')).not.toContain(place));
  document.dispatchEvent(new Event('visibilitychange'));
  expect(reloadApp).toHaveBeenCalled();
});
