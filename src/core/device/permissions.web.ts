import type * as OnPhones from './permissions';
import {
  requestFrom,
  statusFrom,
  type PermissionSource,
  type RuntimePermission,
  type RuntimePermissionStatus,
} from './runtimePermission';

export const getRuntimePermissionStatus: typeof OnPhones.getRuntimePermissionStatus = (permission) =>
  statusFrom(sources[permission]);

export const requestRuntimePermission: typeof OnPhones.requestRuntimePermission = (permission) =>
  requestFrom(sources[permission]);

/** No page can open a browser's settings, so it asks once more. */
export async function openAppSettings(wanted: readonly RuntimePermission[]) {
  for (const permission of wanted) await requestRuntimePermission(permission);
}

/** For what has a stand-in here, or a page of the browser's. */
const free = async () => 'granted' as const;
const needsNothing: PermissionSource = { get: free, request: free };

function recorder(name: 'camera' | 'microphone', kind: 'video' | 'audio'): PermissionSource {
  // Some browsers go on saying that they would ask.
  let wasGiven = false;
  return {
    async get() {
      const status = statusOf[await stateOf(name)];
      if (status === 'denied' && wasGiven) return 'granted';
      // Without a device nobody was refused anything: who uses the camera finds that there is none.
      return status === 'granted' || (await hasDevice(`${kind}input`)) ? status : 'granted';
    },
    async request() {
      try {
        const stream = await navigator.mediaDevices.getUserMedia({ [kind]: true });
        for (const track of stream.getTracks()) track.stop();
        wasGiven = true;
        return 'granted';
      } catch (error) {
        // Another app may hold it, which is no refusal either.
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
    // Not every browser tells.
    return 'prompt';
  }
}

async function hasDevice(kind: MediaDeviceKind) {
  // Pages that came without encryption have no devices at all.
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  return devices.some((found) => found.kind === kind);
}

const statusOf: Record<PermissionState, RuntimePermissionStatus> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'permanentlyDenied',
};

/** For what browsers don't have, or the app has no use for there. It begins like on a phone: not yet allowed. */
function standIn(): PermissionSource {
  let isGiven = false;
  return {
    get: async () => (isGiven ? 'granted' : 'denied'),
    async request() {
      isGiven = true;
      return 'granted';
    },
  };
}

const sources: Record<RuntimePermission, PermissionSource> = {
  camera: recorder('camera', 'video'),
  microphone: recorder('microphone', 'audio'),
  gallery: needsNothing,
  savingToGallery: needsNothing,
  files: needsNothing,
  contacts: standIn(),
  notifications: standIn(),
};
