import type { Lens, OpenCamera } from '../../../../core/device/camera/openCamera';
import { dropFile } from '../../../../core/device/dropFile';
import type { PickedImage, PickedMedia } from '../../../../core/files/PickedFile';
import { logError } from '../../../../core/logging/logger';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { RecordingStopwatch } from './RecordingStopwatch';

interface CameraCapture {
  /** None until it is open: then its controls are off. */
  readonly camera?: OpenCamera;
  /** None opened, and none will by itself. */
  readonly isMissing?: boolean;
  /** None for the camera's own choice. */
  readonly lens?: Lens;
  readonly isTorchOn: boolean;
  readonly recordingState: 'notRecording' | 'recording' | 'paused';
  /** The page that films lies over everything else of the camera, also before and after a film. */
  readonly isRecorderOpen: boolean;
}

/** In milliseconds, as the film will have them. */
export const longestFilm = 30_000;

const atRest = { isTorchOn: false, recordingState: 'notRecording' } as const;

/** What a page with a camera knows about it. The page makes one and keeps it. */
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

  /** Of the film that runs, in milliseconds. */
  get elapsed() {
    return Math.min(this.#stopwatch.elapsed, longestFilm);
  }

  /** Phones tell more than once of the same camera. */
  opened = (camera: OpenCamera) =>
    this.change({
      camera,
      isMissing: false,
      ...(camera.lens !== this.value.camera?.lens && { isTorchOn: false }),
    });

  /** It has gone. What it was filming is still handed over. */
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

  /** Null where none came of it, or another was taken meanwhile. */
  async capturePicture(): Promise<PickedImage | null> {
    // Android forgets an earlier one, so nothing may wait for it.
    const picture = ++this.#lastPicture;
    const taken = await this.#try((camera) => camera.takePicture());
    return picture === this.#lastPicture ? (taken ?? null) : null;
  }

  /** Opens the recorder and begins at once. Answers the film when it has ended, whoever ended it. */
  openRecorder(): Promise<PickedMedia | null> {
    if (!this.value.camera) return Promise.resolve(null);
    this.change({ isRecorderOpen: true });
    return this.startRecording();
  }

  /** Null where nothing came of it: then the recorder stays open, for another try. */
  async startRecording(): Promise<PickedMedia | null> {
    if (this.value.recordingState !== 'notRecording') return null;
    const number = ++this.#lastFilm;
    this.#isDropped = false;
    this.#stopwatch = new RecordingStopwatch();
    this.#stopwatch.start();
    this.change({ recordingState: 'recording' });
    clearInterval(this.#limit);
    this.#limit = setInterval(() => {
      if (this.#stopwatch.elapsed < longestFilm) return;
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
    if (film) dropFile(film);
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

  /** Leaves without a film. */
  closeRecorder = () => {
    this.#isDropped = true;
    this.stopRecording();
    this.change({ isRecorderOpen: false });
  };

  /** Android learns late of a pause: a quick second tap would be taken for another one. */
  async #turn(from: CameraCapture['recordingState'], act: (camera: OpenCamera) => Promise<void>) {
    if (this.value.recordingState !== from || performance.now() - this.#switchedAt < 300) return;
    this.#switchedAt = performance.now();
    await this.#try(act);
  }

  /** Cameras fail in many ways, and all leave things as they were. */
  async #try<Answer>(act: (camera: OpenCamera) => Promise<Answer>): Promise<Answer | undefined> {
    const { camera } = this.value;
    try {
      return camera && (await act(camera));
    } catch (error) {
      logError(error, 'the camera');
      return undefined;
    }
  }
}
