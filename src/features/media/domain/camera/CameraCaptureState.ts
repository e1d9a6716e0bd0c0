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

const atRest = { isTorchOn: false, recordingState: 'notRecording' } as const;

/** The state of a page's camera. The page creates and keeps it. */
export class CameraCaptureState extends ObservableStore<CameraCapture> {
  #stopwatch = new RecordingStopwatch();
  #lastPicture = 0;
  #lastFilm = 0;
  #isDropped = false;
  #limit: ReturnType<typeof setInterval> | undefined;
  #switchedAt = -Infinity;

  constructor() {
    super({ ...atRest, isRecorderOpen: false });
  }

  /** The length of the current recording in milliseconds. */
  get elapsed() {
    return Math.min(this.#stopwatch.elapsed, maxRecordingLength);
  }

  /** Phones call this repeatedly for the same camera: its light then keeps its state. */
  opened = (camera: CameraControls) =>
    this.change({
      camera,
      isMissing: false,
      ...(camera.lens !== this.value.camera?.lens && { isTorchOn: false }),
    });

  /** The camera has closed. `startRecording` still returns what was recorded. */
  closed = () => {
    clearInterval(this.#limit);
    this.change({ ...atRest, camera: undefined, isMissing: false });
  };

  missing = () => {
    this.closed();
    this.change({ isMissing: true });
  };

  switchCamera = () => {
    const { camera, recordingState } = this.value;
    if (!camera || recordingState !== 'notRecording') return;
    const { lenses, lens } = camera;
    this.change({ lens: lenses[(lenses.indexOf(lens) + 1) % lenses.length], isTorchOn: false });
  };

  toggleTorch = () =>
    void this.#try(async (camera) => {
      const isTorchOn = !this.value.isTorchOn;
      await camera.turnLight(isTorchOn);
      this.change({ isTorchOn });
    });

  /** Returns null if this fails, or if another picture was taken since. */
  async capturePicture(): Promise<PickedImage | null> {
    // On Android, an earlier call may never resolve, so this must not wait for it.
    const picture = ++this.#lastPicture;
    const taken = await this.#try((camera) => camera.takePicture());
    return picture === this.#lastPicture ? (taken ?? null) : null;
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
    const number = ++this.#lastFilm;
    this.#isDropped = false;
    this.#stopwatch = new RecordingStopwatch();
    this.#stopwatch.start();
    this.change({ recordingState: 'recording' });
    clearInterval(this.#limit);
    this.#limit = setInterval(() => {
      if (this.#stopwatch.elapsed < maxRecordingLength) return;
      clearInterval(this.#limit);
      this.stopRecording();
    }, 80);
    const film = await this.#try((camera) => camera.record());
    const isWanted = film !== undefined && !this.#isDropped;
    if (number === this.#lastFilm) {
      clearInterval(this.#limit);
      this.#stopwatch = new RecordingStopwatch();
      this.change({ recordingState: 'notRecording', ...(isWanted && { isRecorderOpen: false }) });
    }
    if (isWanted) return film;
    if (film) deleteTemporaryFile(film);
    return null;
  }

  pauseRecording = () =>
    void this.#turn('recording', async (camera) => {
      await camera.pause();
      this.#stopwatch.pause();
      this.change({ recordingState: 'paused' });
    });

  resumeRecording = () =>
    void this.#turn('paused', async (camera) => {
      await camera.resume();
      this.#stopwatch.resume();
      this.change({ recordingState: 'recording' });
    });

  stopRecording = () => void this.#try(async (camera) => camera.stop());

  /** Closes the recorder and discards the recording. */
  closeRecorder = () => {
    this.#isDropped = true;
    this.stopRecording();
    this.change({ isRecorderOpen: false });
  };

  /** Pauses or resumes. Ignores a quick second tap: Android applies a pause late, and would pause again. */
  async #turn(from: CameraCapture['recordingState'], act: (camera: CameraControls) => Promise<void>) {
    if (this.value.recordingState !== from || performance.now() - this.#switchedAt < 300) return;
    this.#switchedAt = performance.now();
    await this.#try(act);
  }

  /** Cameras can fail in many ways. Returns undefined then, so that the state stays unchanged. */
  async #try<Answer>(act: (camera: CameraControls) => Promise<Answer>): Promise<Answer | undefined> {
    const { camera } = this.value;
    try {
      return camera && (await act(camera));
    } catch (error) {
      logError(error, 'using the camera');
      return undefined;
    }
  }
}
