/** What a video does right now. Times are in seconds. */
export type PlaybackState = {
  readonly isReady: boolean;
  readonly isPlaying: boolean;
  readonly position: number;
  readonly duration: number;
  /** The stretches that have loaded. */
  readonly buffered: readonly { readonly start: number; readonly end: number }[];
  /** Width by height; 1 until it is known. */
  readonly aspectRatio: number;
  readonly error?: string;
  /** The browser lets nothing be heard before the first tap: the video waits until it is muted. */
  readonly isSoundRefused?: boolean;
};

export const nothingPlayed: PlaybackState = {
  isReady: false,
  isPlaying: false,
  position: 0,
  duration: 0,
  buffered: [],
  aspectRatio: 1,
};

/**
 * One video in our own words: phones play it through their system, browsers in an element of their own. It repeats, and
 * stops when the app goes to the back.
 */
export interface VideoPlayer {
  readonly state: PlaybackState;
  readonly subscribe: (listener: () => void) => () => void;
  play(): void;
  pause(): void;
  seekTo(seconds: number): void;
  setMuted(isMuted: boolean): void;
  /** Gives back what the system lent. Nothing works afterwards. */
  release(): void;
}

export type VideoSurfaceProps = {
  player: VideoPlayer;
  /** Whole, unless it shall cover its box. */
  fit?: 'contain' | 'cover';
};

export function aspectRatioOf({ width, height }: { width: number; height: number }): number {
  return width > 0 && height > 0 ? width / height : 1;
}
