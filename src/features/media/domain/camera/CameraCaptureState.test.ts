import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { CameraControls } from '../../../../core/device/camera/CameraControls';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import { CameraCaptureState } from './CameraCaptureState';

const film: PickedMedia = { name: 'video.mp4', type: 'video/mp4', size: 1, source: '', uri: 'blob:film' };

/** Like a real camera, ends a recording after `stop`, with a file or an error. */
class FakeCamera implements CameraControls {
  readonly lens = 'back';
  readonly lenses = ['back', 'front'];
  readonly hasLight = true;
  readonly canPause = true;
  fails = false;
  end = () => {};
  turnLight = async () => {
    if (this.fails) throw new Error('no light');
  };
  takePicture = async () => film;
  record = () =>
    new Promise<PickedMedia>((settle, refuse) => {
      this.end = () => (this.fails ? refuse(new Error('no file')) : settle(film));
    });
  stop = () => this.end();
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
  state.opened(camera);
});
afterEach(() => vi.useRealTimers());

const seconds = (count: number) => vi.advanceTimersByTimeAsync(1000 * count);
const endOf = (recording: Promise<PickedMedia | null>) => {
  const answer = vi.fn<(film: PickedMedia | null) => void>();
  void recording.then(answer);
  return answer;
};

test('pauses do not count toward the 30-second limit of a recording', async () => {
  const ended = endOf(state.openRecorder());
  await seconds(10);
  state.pauseRecording();
  await seconds(5);
  expect(state.elapsed).toBeCloseTo(10_000, -2);
  state.resumeRecording();
  await seconds(19.9);
  expect(ended).not.toHaveBeenCalled();
  await seconds(0.2);
  expect(ended).toHaveBeenCalledWith(film);
  expect(state.value).toMatchObject({ recordingState: 'notRecording', isRecorderOpen: false });
});

test('a failed recording leaves the recorder open, and the next one also stops after 30 seconds', async () => {
  camera.fails = true;
  const failed = endOf(state.openRecorder());
  await seconds(1);
  state.stopRecording();
  await seconds(0);
  expect(failed).toHaveBeenCalledWith(null);
  expect(state.value).toMatchObject({ recordingState: 'notRecording', isRecorderOpen: true });

  camera.fails = false;
  const ended = endOf(state.startRecording());
  await seconds(29.9);
  expect(ended).not.toHaveBeenCalled();
  await seconds(0.2);
  expect(ended).toHaveBeenCalledWith(film);
});

test('closing the recorder discards the recording', async () => {
  const ended = endOf(state.openRecorder());
  await seconds(3);
  state.closeRecorder();
  await seconds(0);
  expect(ended).toHaveBeenCalledWith(null);
  expect(URL.revokeObjectURL).toHaveBeenCalledWith(film.uri);
  expect(state.value).toMatchObject({ recordingState: 'notRecording', isRecorderOpen: false });
});

test('a recording that ends because the camera closes is kept', async () => {
  const ended = endOf(state.openRecorder());
  await seconds(3);
  state.closed();
  camera.end();
  await seconds(0);
  expect(ended).toHaveBeenCalledWith(film);
});

test('the light keeps its state if switching it fails, and turns off with another lens', async () => {
  state.toggleTorch();
  await seconds(0);
  expect(state.value.isTorchOn).toBe(true);
  camera.fails = true;
  state.toggleTorch();
  await seconds(0);
  expect(state.value.isTorchOn).toBe(true);
  state.switchCamera();
  expect(state.value).toMatchObject({ lens: 'front', isTorchOn: false });
});

test('only the last of two quick pictures is returned', async () => {
  const [first, second] = [endOf(state.capturePicture()), endOf(state.capturePicture())];
  await seconds(0);
  expect(first).toHaveBeenCalledWith(null);
  expect(second).toHaveBeenCalledWith(film);
});
