import { expect, test, vi } from 'vitest';
// With its extension: otherwise the tests would load `permissions.web.ts`.
import { getRuntimePermissionStatus, requestRuntimePermission } from './permissions.ts';

const system = vi.hoisted(() => ({ now: {} as object, answer: {} as object, asked: 0 }));
const unused = vi.hoisted(() => () => ({ getPermissionsAsync: null, requestPermissionsAsync: null }));

vi.mock('./appLifecycle', () => ({}));
vi.mock('expo-contacts', unused);
vi.mock('expo-notifications/build/NotificationPermissions', unused);
vi.mock('expo-camera', () => ({ Camera: {} }));
vi.mock('expo-media-library', () => ({
  PermissionStatus: { DENIED: 'denied' },
  getPermissionsAsync: async () => system.now,
  requestPermissionsAsync: async () => {
    system.asked += 1;
    return system.answer;
  },
}));

const untouched = { granted: false, canAskAgain: true, status: 'undetermined' };
const refused = { granted: false, canAskAgain: true, status: 'denied' };
const refusedForGood = { granted: false, canAskAgain: false, status: 'denied' };
const granted = { granted: true, canAskAgain: true, status: 'granted', accessPrivileges: 'all' };
const limited = { ...granted, accessPrivileges: 'limited' };

test.each([
  { now: untouched, status: 'denied', afterAsking: 'granted' },
  { now: refused, status: 'denied', afterAsking: 'granted' },
  { now: refusedForGood, status: 'permanentlyDenied', afterAsking: 'granted' },
  // Must not ask again: Android would make the user choose their pictures again.
  { now: limited, status: 'limited', afterAsking: 'limited' },
  { now: granted, status: 'granted', afterAsking: 'granted' },
])(
  'the gallery permission is $status, and $afterAsking after a request',
  async ({ now, status, afterAsking }) => {
    Object.assign(system, { now, answer: granted, asked: 0 });
    expect(await getRuntimePermissionStatus('gallery')).toEqual({ value: status });
    expect(await requestRuntimePermission('gallery')).toEqual({ value: afterAsking });
    expect(system.asked).toBe(status === 'denied' || status === 'permanentlyDenied' ? 1 : 0);
  },
);
