import { expect, test, vi } from 'vitest';
// With its extension: otherwise the tests would load `permissions.web.ts`.
import { getRuntimePermissionStatus, requestRuntimePermission } from './permissions.ts';

const system = vi.hoisted(() => ({ current: {} as object, afterRequest: {} as object, requests: 0 }));
const unused = vi.hoisted(() => () => ({ getPermissionsAsync: null, requestPermissionsAsync: null }));

vi.mock('./appLifecycle', () => ({}));
vi.mock('expo-contacts', unused);
vi.mock('expo-notifications/build/NotificationPermissions', unused);
vi.mock('expo-camera', () => ({ Camera: {} }));
vi.mock('expo-media-library', () => ({
  PermissionStatus: { DENIED: 'denied' },
  getPermissionsAsync: async () => system.current,
  requestPermissionsAsync: async () => {
    system.requests += 1;
    return system.afterRequest;
  },
}));

const neverRequested = { granted: false, canAskAgain: true, status: 'undetermined' };
const refused = { granted: false, canAskAgain: true, status: 'denied' };
const refusedForGood = { granted: false, canAskAgain: false, status: 'denied' };
const granted = { granted: true, canAskAgain: true, status: 'granted', accessPrivileges: 'all' };
const limited = { ...granted, accessPrivileges: 'limited' };

test.each([
  { current: neverRequested, status: 'denied', afterRequest: 'granted' },
  { current: refused, status: 'denied', afterRequest: 'granted' },
  { current: refusedForGood, status: 'permanentlyDenied', afterRequest: 'granted' },
  // Must not ask again: Android would make the user choose their pictures again.
  { current: limited, status: 'limited', afterRequest: 'limited' },
  { current: granted, status: 'granted', afterRequest: 'granted' },
])(
  'the gallery permission is $status, and $afterRequest after a request',
  async ({ current, status, afterRequest }) => {
    Object.assign(system, { current, afterRequest: granted, requests: 0 });
    expect(await getRuntimePermissionStatus('gallery')).toEqual({ value: status });
    expect(await requestRuntimePermission('gallery')).toEqual({ value: afterRequest });
    expect(system.requests).toBe(status === 'denied' || status === 'permanentlyDenied' ? 1 : 0);
  },
);
