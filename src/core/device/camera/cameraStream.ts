import type { CameraPreviewProps, Lens } from './CameraControls';

type Mode = CameraPreviewProps['mode'];

/** Recording in a higher resolution is too slow on many computers. */
export const streamSizes: Record<Mode, MediaTrackConstraints> = {
  picture: { width: { ideal: 1920 }, height: { ideal: 1080 } },
  video: { width: { ideal: 1280 }, height: { ideal: 720 } },
};

/** Opens a camera in the browser, by default the rear one. */
export const openStream = (mode: Mode, lens: Lens = 'environment') =>
  navigator.mediaDevices.getUserMedia({
    video: {
      ...(lens === 'environment' || lens === 'user' ? { facingMode: lens } : { deviceId: { exact: lens } }),
      ...streamSizes[mode],
    },
  });

export const releaseStream = (stream?: MediaStream) => stream?.getTracks().forEach((track) => track.stop());

let preparedStream: Promise<MediaStream | undefined> | undefined;

let cameraPermission: PermissionStatus | undefined;

/**
 * Reads in advance whether the camera opens without a permission prompt, because browsers respond slowly while they
 * render a page. The browser keeps the status object up to date.
 */
export async function loadCameraPermission() {
  try {
    cameraPermission ??= await navigator.permissions.query({ name: 'camera' });
  } catch {
    // Not every browser supports this query.
  }
}

/** Opens the camera while its page is still rendering, because both take long. Never asks for permission. */
export function prepareStream() {
  if (preparedStream) return;
  const stream = openStreamIfAllowed();
  preparedStream = stream;
  // Close the camera if the page has not used it.
  setTimeout(() => {
    if (preparedStream === stream) void takePreparedStream()?.then(releaseStream);
  }, 5000);
}

/** Returns the prepared stream, but only once. */
export function takePreparedStream() {
  const stream = preparedStream;
  preparedStream = undefined;
  return stream;
}

async function openStreamIfAllowed() {
  try {
    if (!cameraPermission) await loadCameraPermission();
    return cameraPermission?.state === 'granted' ? await openStream('picture') : undefined;
  } catch {
    // The page tries again and reports the error.
    return undefined;
  }
}
