// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest';

const reloadApp = vi.hoisted(() => vi.fn());
vi.mock('../device/reloadApp', () => ({ reloadApp }));

type Lock = (name: string, options: object, task: (lock: object) => Promise<void>) => Promise<void>;

/** Loads the module again, as a newly opened page does. */
async function open(request: Lock) {
  vi.resetModules();
  vi.stubGlobal('navigator', { locks: { request } });
  const draftSlots = await import('./draftSlots');
  await draftSlots.claimDraftSlot('ann');
  return draftSlots;
}

beforeEach(() => localStorage.clear());

test('signing in again finds the same drafts if the browser blocks storage', async () => {
  const { claimDraftSlot, ownSlotKeys } = await open(() =>
    Promise.reject(new DOMException('Access is denied', 'SecurityError')),
  );
  const oldKeys = ownSlotKeys('ann');
  for (const userId of ['', 'ann']) await claimDraftSlot(userId);
  expect(ownSlotKeys('ann')).toEqual(oldKeys);
});

test('a tab reloads when it is shown again after another tab has taken back and sent its drafts', async () => {
  const storageKey = 'texts of ann in elsewhere';
  localStorage.setItem(storageKey, JSON.stringify({ 'draft in 1': 'half a thought' }));
  const lockStolen = Promise.withResolvers<void>();
  const { ownSlotKeys } = await open((name, _, task) =>
    name === 'texts in elsewhere' ? Promise.race([task({}), lockStolen.promise]) : task({}),
  );
  expect(ownSlotKeys('ann')).toContain(storageKey);

  // The other tab has sent the draft before this one wakes up and learns that its lock was stolen.
  localStorage.removeItem(storageKey);
  lockStolen.reject(new DOMException('stolen', 'AbortError'));
  await vi.waitFor(() => expect(ownSlotKeys('ann')).not.toContain(storageKey));
  document.dispatchEvent(new Event('visibilitychange'));
  expect(reloadApp).toHaveBeenCalled();
});
