/** The current state of a video. Times are in seconds. */
export type PlaybackState = {
  readonly isReady: boolean;
  readonly isPlaying: boolean;
  readonly position: number;
  readonly duration: number;
  /** The time ranges that have loaded. */
  readonly buffered: readonly { readonly start: number; readonly end: number }[];
  /** Width divided by height. 1 until it is known. */
  readonly aspectRatio: number;
  readonly error?: string;
  /** The browser blocks sound before the first tap on the page. The video waits until it is muted. */
  readonly isUnmutedAutoplayBlocked?: boolean;
};

export const initialPlaybackState: PlaybackState = {
  isReady: false,
  isPlaying: false,
  position: 0,
  duration: 0,
  buffered: [],
  aspectRatio: 1,
};

/**
 * A video player with the same interface on all platforms. Phones use the system's player, browsers a `<video>`
 * element. It plays in a loop and pauses while the app is in the background.
 */
export interface VideoPlayer {
  readonly state: PlaybackState;
  readonly subscribe: (listener: () => void) => () => void;
  play(): void;
  pause(): void;
  seekTo(seconds: number): void;
  setMuted(isMuted: boolean): void;
  /** Frees the system's resources. The player can't be used afterwards. */
  release(): void;
}

export type VideoSurfaceProps = {
  player: VideoPlayer;
  /** `contain` by default. */
  fit?: 'contain' | 'cover';
};

export function aspectRatioOf({ width, height }: { width: number; height: number }): number {
  return width > 0 && height > 0 ? width / height : 1;
}
