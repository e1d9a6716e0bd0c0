import type { PickedMedia } from '../../files/PickedFile';
import { logError } from '../../logging/logger';
import { mediaFromBlob } from '../chooseFiles';
import type { CameraControls } from './CameraControls';

/** Missing in the DOM types of TypeScript. */
type Light = { torch?: boolean };

/** Returns the controls for a camera whose preview is already playing. */
export async function createWebCameraControls(
  preview: HTMLVideoElement,
  track: MediaStreamTrack,
): Promise<CameraControls> {
  const { facingMode, deviceId = '' } = track.getSettings();
  let recorder: MediaRecorder | undefined;
  let mayRecord = true;
  return {
    lens: facingMode ?? deviceId,
    lenses: await listLenses(),
    hasLight: Boolean((track.getCapabilities?.() as Light | undefined)?.torch),
    canPause: true,
    setLight: (torch) => track.applyConstraints({ advanced: [{ torch } as MediaTrackConstraintSet] }),
    async takePicture() {
      const canvas = new OffscreenCanvas(preview.videoWidth, preview.videoHeight);
      canvas.getContext('2d')!.drawImage(preview, 0, 0);
      const file = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
      return mediaFromBlob(file, 'photo.jpg');
    },
    async record() {
      mayRecord = true;
      const soundTracks = await openMicrophone();
      try {
        if (!mayRecord) throw new Error('stopped before it began');
        recorder = new MediaRecorder(new MediaStream([track, ...soundTracks]), recorderOptions());
        return await recordVideo(recorder);
      } finally {
        for (const soundTrack of soundTracks) soundTrack.stop();
      }
    },
    stop() {
      mayRecord = false;
      if (recorder && recorder.state !== 'inactive') recorder.stop();
    },
    pause: async () => recorder?.pause(),
    resume: async () => recorder?.resume(),
  };
}

/** Each direction once, and the device ids of cameras without a known direction. */
async function listLenses() {
  const devices = await navigator.mediaDevices.enumerateDevices();
  const lenses = devices
    .filter(({ kind }) => kind === 'videoinput')
    .map((device) => (device as InputDeviceInfo).getCapabilities?.().facingMode?.[0] ?? device.deviceId);
  return [...new Set(lenses)];
}

/** Returns no tracks on failure: a video without sound is better than none. */
async function openMicrophone(): Promise<MediaStreamTrack[]> {
  try {
    return (await navigator.mediaDevices.getUserMedia({ audio: true })).getTracks();
  } catch (error) {
    logError(error, 'opening the microphone', { report: false });
    return [];
  }
}

/** Best first. Phones cannot play what browsers record as plain "video/mp4", and WebM contains no duration. */
const formats = [
  'video/mp4;codecs="avc1.42E01E,opus"',
  'video/mp4;codecs="avc1.42E01E,mp4a.40.2"',
  'video/webm',
];

const recorderOptions = (): MediaRecorderOptions => ({
  mimeType: formats.find((type) => MediaRecorder.isTypeSupported(type)),
  videoBitsPerSecond: 8_000_000,
});

const recordVideo = (recorder: MediaRecorder) =>
  new Promise<PickedMedia>((resolve, reject) => {
    const chunks: Blob[] = [];
    recorder.ondataavailable = ({ data }) => chunks.push(data);
    recorder.onerror = reject;
    // Also called when the camera track ends.
    recorder.onstop = () => {
      const type = recorder.mimeType.split(';')[0]!;
      const file = new Blob(chunks, { type });
      if (file.size > 0) resolve(mediaFromBlob(file, `video.${type.split('/')[1]}`));
      else reject(new Error('nothing was filmed'));
    };
    recorder.start();
  });
