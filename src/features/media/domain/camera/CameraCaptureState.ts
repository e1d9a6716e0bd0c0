import type { Lens, CameraControls } from '../../../../core/device/camera/CameraControls';
import { deleteTemporaryFile } from '../../../../core/device/deleteTemporaryFile';
import type { PickedImage, PickedMedia } from '../../../../core/files/PickedFile';
import { logError } from '../../../../core/logging/logger';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { RecordingStopwatch } from './RecordingStopwatch';

interface CameraCapture {
  /** Undefined until the camera is open. Its buttons are disabled until then. */
  readonly camera?: CameraControls;
  /** No camera could be opened, and there is no automatic retry. */
  readonly isMissing?: boolean;
  /** Undefined for the camera's default. */
  readonly lens?: Lens;
  readonly isTorchOn: boolean;
  readonly recordingState: 'notRecording' | 'recording' | 'paused';
  /** The recorder's controls replace all others, also between recordings. */
  readonly isRecorderOpen: boolean;
}

/** In milliseconds, without pauses. */
export const maxRecordingLength = 30_000;

const idleState = { isTorchOn: false, recordingState: 'notRecording' } as const;

/** The state of a page's camera. The page creates and keeps it. */
export class CameraCaptureState extends ObservableStore<CameraCapture> {
  #stopwatch = new RecordingStopwatch();
  #lastPictureNumber = 0;
  #lastRecordingNumber = 0;
  #isDiscarded = false;
  #lengthTimer: ReturnType<typeof setInterval> | undefined;
  #pausedOrResumedAt = -Infinity;

  constructor() {
    super({ ...idleState, isRecorderOpen: false });
  }

  /** The length of the current recording in milliseconds. */
  get elapsed() {
    return Math.min(this.#stopwatch.elapsed, maxRecordingLength);
  }

  /** Phones call this repeatedly for the same camera: its light then keeps its state. */
  onOpened = (camera: CameraControls) =>
    this.change({
      camera,
      isMissing: false,
      ...(camera.lens !== this.value.camera?.lens && { isTorchOn: false }),
    });

  /** The camera has closed. `startRecording` still returns what was recorded. */
  onClosed = () => {
    clearInterval(this.#lengthTimer);
    this.change({ ...idleState, camera: undefined, isMissing: false });
  };

  onMissing = () => {
    this.onClosed();
    this.change({ isMissing: true });
  };

  switchCamera = () => {
    const { camera, recordingState } = this.value;
    if (!camera || recordingState !== 'notRecording') return;
    const { lenses, lens } = camera;
    this.change({ lens: lenses[(lenses.indexOf(lens) + 1) % lenses.length], isTorchOn: false });
  };

  toggleTorch = () =>
    void this.#tryWithCamera(async (camera) => {
      const isTorchOn = !this.value.isTorchOn;
      await camera.setLight(isTorchOn);
      this.change({ isTorchOn });
    });

  /** Returns null if this fails, or if another picture was taken since. */
  async capturePicture(): Promise<PickedImage | null> {
    // On Android, an earlier call may never resolve, so this must not wait for it.
    const pictureNumber = ++this.#lastPictureNumber;
    const picture = await this.#tryWithCamera((camera) => camera.takePicture());
    return pictureNumber === this.#lastPictureNumber ? (picture ?? null) : null;
  }

  /** Opens the recorder and starts recording. Returns the video once the recording ends for any reason. */
  openRecorder(): Promise<PickedMedia | null> {
    if (!this.value.camera) return Promise.resolve(null);
    this.change({ isRecorderOpen: true });
    return this.startRecording();
  }

  /** Returns null if this fails. The recorder then stays open for another try. */
  async startRecording(): Promise<PickedMedia | null> {
    if (this.value.recordingState !== 'notRecording') return null;
    const recordingNumber = ++this.#lastRecordingNumber;
    this.#isDiscarded = false;
    this.#stopwatch = new RecordingStopwatch();
    this.#stopwatch.start();
    this.change({ recordingState: 'recording' });
    clearInterval(this.#lengthTimer);
    this.#lengthTimer = setInterval(() => {
      if (this.#stopwatch.elapsed < maxRecordingLength) return;
      clearInterval(this.#lengthTimer);
      this.stopRecording();
    }, 80);
    const video = await this.#tryWithCamera((camera) => camera.record());
    const isKept = video !== undefined && !this.#isDiscarded;
    if (recordingNumber === this.#lastRecordingNumber) {
      clearInterval(this.#lengthTimer);
      this.#stopwatch = new RecordingStopwatch();
      this.change({ recordingState: 'notRecording', ...(isKept && { isRecorderOpen: false }) });
    }
    if (isKept) return video;
    if (video) deleteTemporaryFile(video);
    return null;
  }

  pauseRecording = () =>
    void this.#pauseOrResume('recording', async (camera) => {
      await camera.pause();
      this.#stopwatch.pause();
      this.change({ recordingState: 'paused' });
    });

  resumeRecording = () =>
    void this.#pauseOrResume('paused', async (camera) => {
      await camera.resume();
      this.#stopwatch.resume();
      this.change({ recordingState: 'recording' });
    });

  stopRecording = () => void this.#tryWithCamera(async (camera) => camera.stop());

  /** Closes the recorder and discards the recording. */
  closeRecorder = () => {
    this.#isDiscarded = true;
    this.stopRecording();
    this.change({ isRecorderOpen: false });
  };

  /** Pauses or resumes. Ignores a quick second tap: Android applies a pause late, and would pause again. */
  async #pauseOrResume(
    expectedState: CameraCapture['recordingState'],
    action: (camera: CameraControls) => Promise<void>,
  ) {
    if (this.value.recordingState !== expectedState || performance.now() - this.#pausedOrResumedAt < 300)
      return;
    this.#pausedOrResumedAt = performance.now();
    await this.#tryWithCamera(action);
  }

  /** Cameras can fail in many ways. Returns undefined then, so that the state stays unchanged. */
  async #tryWithCamera<Value>(
    action: (camera: CameraControls) => Promise<Value>,
  ): Promise<Value | undefined> {
    const { camera } = this.value;
    try {
      return camera && (await action(camera));
    } catch (error) {
      logError(error, 'using the camera');
      return undefined;
    }
  }
}
