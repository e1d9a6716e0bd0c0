import type * as OnPhones from './permissions';
import {
  requestPermission,
  readPermission,
  type PermissionSource,
  type RuntimePermission,
  type RuntimePermissionStatus,
} from './runtimePermission';

export const getRuntimePermissionStatus: typeof OnPhones.getRuntimePermissionStatus = (permission) =>
  readPermission(sources[permission]);

export const requestRuntimePermission: typeof OnPhones.requestRuntimePermission = (permission) =>
  requestPermission(sources[permission]);

/** A web page cannot open the browser settings, so this asks the user again. */
export async function openAppSettings(permissions: readonly RuntimePermission[]) {
  for (const permission of permissions) await requestRuntimePermission(permission);
}

/** Always granted: in browsers, these features are simulated, or open a dialog of the browser. */
const getGranted = async () => 'granted' as const;
const alwaysGranted: PermissionSource = { get: getGranted, request: getGranted };

function mediaDevicePermission(name: 'camera' | 'microphone', kind: 'video' | 'audio'): PermissionSource {
  // Some browsers keep returning "prompt" after the user has agreed.
  let wasGranted = false;
  return {
    async get() {
      const status = statusOf[await stateOf(name)];
      if (status === 'denied' && wasGranted) return 'granted';
      // Without a camera or microphone, return 'granted': opening the camera then shows that there is none.
      return status === 'granted' || (await hasDevice(`${kind}input`)) ? status : 'granted';
    },
    async request() {
      try {
        const stream = await navigator.mediaDevices.getUserMedia({ [kind]: true });
        for (const track of stream.getTracks()) track.stop();
        wasGranted = true;
        return 'granted';
      } catch (error) {
        // The user has not denied access. For example, another app is using the device.
        if (!(error instanceof DOMException) || error.name !== 'NotAllowedError') return 'granted';
        return (await stateOf(name)) === 'denied' ? 'permanentlyDenied' : 'denied';
      }
    },
  };
}

async function stateOf(name: 'camera' | 'microphone'): Promise<PermissionState> {
  try {
    return (await navigator.permissions.query({ name })).state;
  } catch {
    // Not every browser supports this query.
    return 'prompt';
  }
}

async function hasDevice(kind: MediaDeviceKind) {
  // Without HTTPS, `mediaDevices` is undefined.
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  return devices.some((found) => found.kind === kind);
}

const statusOf: Record<PermissionState, RuntimePermissionStatus> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'permanentlyDenied',
};

/** Simulates a permission for features that browsers lack or the app does not use there. Denied until requested. */
function simulatedPermission(): PermissionSource {
  let isGranted = false;
  return {
    get: async () => (isGranted ? 'granted' : 'denied'),
    async request() {
      isGranted = true;
      return 'granted';
    },
  };
}

const sources: Record<RuntimePermission, PermissionSource> = {
  camera: mediaDevicePermission('camera', 'video'),
  microphone: mediaDevicePermission('microphone', 'audio'),
  gallery: alwaysGranted,
  savingToGallery: alwaysGranted,
  files: alwaysGranted,
  contacts: simulatedPermission(),
  notifications: simulatedPermission(),
};
