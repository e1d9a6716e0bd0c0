import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { CameraControls } from '../../../../core/device/camera/CameraControls';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import { CameraCaptureState } from './CameraCaptureState';

const video: PickedMedia = { name: 'video.mp4', type: 'video/mp4', size: 1, source: '', uri: 'blob:film' };

/** Like a real camera, ends a recording after `stop`, with a file or an error. */
class FakeCamera implements CameraControls {
  readonly lens = 'back';
  readonly lenses = ['back', 'front'];
  readonly hasLight = true;
  readonly canPause = true;
  shouldFail = false;
  endRecording = () => {};
  setLight = async () => {
    if (this.shouldFail) throw new Error('no light');
  };
  takePicture = async () => video;
  record = () =>
    new Promise<PickedMedia>((resolve, reject) => {
      this.endRecording = () => (this.shouldFail ? reject(new Error('no file')) : resolve(video));
    });
  stop = () => this.endRecording();
  pause = async () => {};
  resume = async () => {};
}

let state: CameraCaptureState;
let camera: FakeCamera;

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(URL, 'revokeObjectURL').mockReturnValue();
  camera = new FakeCamera();
  state = new CameraCaptureState();
  state.onOpened(camera);
});
afterEach(() => vi.useRealTimers());

const advanceSeconds = (count: number) => vi.advanceTimersByTimeAsync(1000 * count);
const spyOnResult = (recording: Promise<PickedMedia | null>) => {
  const onResult = vi.fn<(film: PickedMedia | null) => void>();
  void recording.then(onResult);
  return onResult;
};

test('pauses do not count toward the 30-second limit of a recording', async () => {
  const onResult = spyOnResult(state.openRecorder());
  await advanceSeconds(10);
  state.pauseRecording();
  await advanceSeconds(5);
  expect(state.elapsed).toBeCloseTo(10_000, -2);
  state.resumeRecording();
  await advanceSeconds(19.9);
  expect(onResult).not.toHaveBeenCalled();
  await advanceSeconds(0.2);
  expect(onResult).toHaveBeenCalledWith(video);
  expect(state.value).toMatchObject({ recordingState: 'notRecording', isRecorderOpen: false });
});

test('a failed recording leaves the recorder open, and the next one also stops after 30 seconds', async () => {
  camera.shouldFail = true;
  const onFailedResult = spyOnResult(state.openRecorder());
  await advanceSeconds(1);
  state.stopRecording();
  await advanceSeconds(0);
  expect(onFailedResult).toHaveBeenCalledWith(null);
  expect(state.value).toMatchObject({ recordingState: 'notRecording', isRecorderOpen: true });

  camera.shouldFail = false;
  const onResult = spyOnResult(state.startRecording());
  await advanceSeconds(29.9);
  expect(onResult).not.toHaveBeenCalled();
  await advanceSeconds(0.2);
  expect(onResult).toHaveBeenCalledWith(video);
});

test('closing the recorder discards the recording', async () => {
  const onResult = spyOnResult(state.openRecorder());
  await advanceSeconds(3);
  state.closeRecorder();
  await advanceSeconds(0);
  expect(onResult).toHaveBeenCalledWith(null);
  expect(URL.revokeObjectURL).toHaveBeenCalledWith(video.uri);
  expect(state.value).toMatchObject({ recordingState: 'notRecording', isRecorderOpen: false });
});

test('a recording that ends because the camera closes is kept', async () => {
  const onResult = spyOnResult(state.openRecorder());
  await advanceSeconds(3);
  state.onClosed();
  camera.endRecording();
  await advanceSeconds(0);
  expect(onResult).toHaveBeenCalledWith(video);
});

test('the light keeps its state if switching it fails, and turns off with another lens', async () => {
  state.toggleTorch();
  await advanceSeconds(0);
  expect(state.value.isTorchOn).toBe(true);
  camera.shouldFail = true;
  state.toggleTorch();
  await advanceSeconds(0);
  expect(state.value.isTorchOn).toBe(true);
  state.switchCamera();
  expect(state.value).toMatchObject({ lens: 'front', isTorchOn: false });
});

test('only the last of two quick pictures is returned', async () => {
  const [onFirstResult, onSecondResult] = [
    spyOnResult(state.capturePicture()),
    spyOnResult(state.capturePicture()),
  ];
  await advanceSeconds(0);
  expect(onFirstResult).toHaveBeenCalledWith(null);
  expect(onSecondResult).toHaveBeenCalledWith(video);
});
