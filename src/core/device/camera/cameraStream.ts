import type { CameraPreviewProps, Lens } from './openCamera';

type Mode = CameraPreviewProps['mode'];

/** Filming in more is too much for many computers. */
export const streamSizes: Record<Mode, MediaTrackConstraints> = {
  picture: { width: { ideal: 1920 }, height: { ideal: 1080 } },
  video: { width: { ideal: 1280 }, height: { ideal: 720 } },
};

/** Of a browser's camera: the one at the back where none is asked for. */
export const openStream = (mode: Mode, lens: Lens = 'environment') =>
  navigator.mediaDevices.getUserMedia({
    video: {
      ...(lens === 'environment' || lens === 'user' ? { facingMode: lens } : { deviceId: { exact: lens } }),
      ...streamSizes[mode],
    },
  });

export const releaseStream = (stream?: MediaStream) => stream?.getTracks().forEach((track) => track.stop());

let prepared: Promise<MediaStream | undefined> | undefined;

let access: PermissionStatus | undefined;

/**
 * Whether the camera may be opened without a question. Browsers answer late while a page is being drawn, so ask before.
 * The answer follows what the person changes.
 */
export async function learnCameraAccess() {
  try {
    access ??= await navigator.permissions.query({ name: 'camera' });
  } catch {
    // Not every browser tells.
  }
}

/** Opens the camera while its page is still being drawn: both take long. It asks nobody. */
export function prepareStream() {
  if (prepared) return;
  const stream = openWhereAllowed();
  prepared = stream;
  // The page may never have come to it.
  setTimeout(() => {
    if (prepared === stream) void takePreparedStream()?.then(releaseStream);
  }, 5000);
}

/** It is given away once. */
export function takePreparedStream() {
  const stream = prepared;
  prepared = undefined;
  return stream;
}

async function openWhereAllowed() {
  try {
    if (!access) await learnCameraAccess();
    return access?.state === 'granted' ? await openStream('picture') : undefined;
  } catch {
    // Its page tries again, and tells.
    return undefined;
  }
}
