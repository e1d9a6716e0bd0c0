import type { PickedImage, PickedMedia } from '../../files/PickedFile';

/** Which way a camera looks. Browsers name theirs by an id where they don't know. */
export type Lens = string;

/** A camera whose picture is on the screen, as long as it is there. */
export interface OpenCamera {
  readonly lens: Lens;
  /** All that one can switch to, this one among them. */
  readonly lenses: readonly Lens[];
  readonly hasLight: boolean;
  /** Whether a film can wait. */
  readonly canPause: boolean;
  turnLight(isOn: boolean): Promise<void>;
  takePicture(): Promise<PickedImage>;
  /** Ends after `stop`, and by itself where the system needs the camera. */
  record(): Promise<PickedMedia>;
  stop(): void;
  pause(): Promise<void>;
  resume(): Promise<void>;
}

export interface CameraPreviewProps {
  /** The one at the back where none is asked for. */
  lens?: Lens;
  mode: 'picture' | 'video';
  onOpen: (camera: OpenCamera) => void;
  /** It has gone. */
  onClose: () => void;
  /** None opens: the device has none, or another app holds it. */
  onMissing: () => void;
}
