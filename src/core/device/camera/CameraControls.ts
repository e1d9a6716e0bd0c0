import type { PickedImage, PickedMedia } from '../../files/PickedFile';

/** The direction of a camera, or in browsers its device id if the direction is unknown. */
export type Lens = string;

/** An open camera. Usable as long as its preview is shown. */
export interface CameraControls {
  readonly lens: Lens;
  /** All lenses of the device, including the current one. */
  readonly lenses: readonly Lens[];
  readonly hasLight: boolean;
  readonly canPause: boolean;
  setLight(isOn: boolean): Promise<void>;
  takePicture(): Promise<PickedImage>;
  /** Resolves after `stop`, or earlier if the system needs the camera. */
  record(): Promise<PickedMedia>;
  stop(): void;
  pause(): Promise<void>;
  resume(): Promise<void>;
}

export interface CameraPreviewProps {
  /** The rear camera by default. */
  lens?: Lens;
  mode: 'picture' | 'video';
  onOpen: (camera: CameraControls) => void;
  onClose: () => void;
  /** No camera is available: the device has none, another app is using it, or it was unplugged. */
  onUnavailable: () => void;
}
